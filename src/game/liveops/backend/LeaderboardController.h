// Leaderboard events against other players, run by the backend. Reaching a trigger point, such as a level or a stage of the
// garden, may start one. Each trigger point does so only once per player. When the backend has closed the event, the prizes
// for the rank and for unclaimed milestones are first saved as pending rewards, and then marked as claimed on the backend.
#pragma once

#include "game/core/GameManager.h"
#include "game/liveops/backend/LeaderBoardInstance.h"

// The result of an event, shown by LeaderboardRewardPanel.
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
    void HandleMessage(const Message&) override;  // each new level is a trigger point

    // Asks the backend whether there is an event for the trigger point, and joins it. Does nothing if the player is not logged in.
    static void CheckActivateEvent(const std::string& triggerPoint);
    // Asks the backend whether the event is over, and gives the prizes if it is. Waits until an island is played. If the request fails
    // or the event is not over yet, the next start of the game asks again.
    static void CompleteEvent(const std::string& triggerPoint);

    // Removes an event for which the game has no templates. Its score stays saved, and the next start tries again.
    static void Drop(const std::string& triggerPoint);

    // Null if no event is running for the trigger point.
    static std::shared_ptr<LeaderBoardInstance> GetLeaderBoardInstance(std::string_view triggerPoint);
    static const std::vector<std::shared_ptr<LeaderBoardInstance>>& All();

    static inline PerRun<Event<LeaderBoardInstance&>> onActivate;
    static inline PerRun<Event<const LeaderBoardRewardPanelData&>> onComplete;
};
