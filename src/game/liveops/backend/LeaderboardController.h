// Competitions with other players, which the backend runs. Reaching a trigger point, such as a level or a stage of the
// garden, may open one; each trigger point does so once in a player's life. When the backend has closed it, rank and
// milestones that were not claimed yet are owed, saved, and only then claimed there.
#pragma once

#include "game/core/GameManager.h"
#include "game/liveops/backend/LeaderBoardInstance.h"

// How an event went, for the panel that closes it.
struct LeaderBoardRewardPanelData {
    std::string eventName;
    std::string triggerPoint;
    int top = 0;  // the final rank
    int score = 0;
    std::vector<CountObject> topRewards, mileStoneRewards;
    FIELDS(LeaderBoardRewardPanelData, eventName, triggerPoint, top, score, topRewards, mileStoneRewards)
};

class LeaderboardController : public GameManager, public IMessageHandle {
public:
    void Initialize() override;
    void HandleMessage(const Message&) override;  // a new level is a trigger point

    // Asks the backend for the trigger point's event.
    static void CheckActivateEvent(const std::string& triggerPoint);
    // Asks the backend whether it is over, as soon as an island is played.
    static void CompleteEvent(const std::string& triggerPoint);

    // The game lacks what the event is shown with: until the next start it does not take part, but its score stays saved.
    static void Drop(const std::string& triggerPoint);

    // Null where none runs.
    static std::shared_ptr<LeaderBoardInstance> GetLeaderBoardInstance(std::string_view triggerPoint);
    static const std::vector<std::shared_ptr<LeaderBoardInstance>>& All();

    static inline PerRun<Event<LeaderBoardInstance&>> onActivate;
    static inline PerRun<Event<const LeaderBoardRewardPanelData&>> onComplete;
};
