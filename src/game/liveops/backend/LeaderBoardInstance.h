// A leaderboard event of the backend that the player takes part in: the rules for points, the milestones, and the
// saved score. Counts points as long as the object exists.
#pragma once

#include "game/core/CountObject.h"
#include "game/core/IMessageHandle.h"
#include "game/liveops/backend/EventController.h"
#include "game/save/GameData.h"
#include "runtime/scene/SceneObject.h"

struct MilestoneInfo {
    int score = 0;
    CountObject reward;
};

class LeaderBoardInstance : public Referable, public IMessageHandle {
public:
    // Joins the event, unless the player has joined it before. Throws if the event's texts are invalid.
    explicit LeaderBoardInstance(EventData event);

    const EventData Data;
    const std::string& TriggerPoint() const { return Data.triggerPoint; }
    const std::vector<MilestoneInfo>& MileStones() const { return mileStones; }
    const Record<EventState>& State() const { return state; }
    std::int64_t EndTime() const;  // Unix seconds
    // True in the last 30 seconds. Every score is then sent for sure, because the backend ranks players by the last score that it received.
    bool IsAboutToEnd() const;
    bool IsClaimed(int milestone) const;
    bool CanClaim(int milestone) const;
    bool HasMilestoneToClaim() const;

    // Start of the animation for the points earned next. If empty, the points start at the pointer.
    Handle<SceneObject> ProgressPropSpawn;
    // Called with the points just earned.
    Event<int> onScore;

    // Sends the score and gets the leaderboard, best player first.
    void LoadRanks(std::function<void(const std::vector<UserData>&)> onComplete = {});
    // Called with the player's rank whenever the leaderboard has been loaded.
    Event<int> onRank;

    void HandleMessage(const Message& message) override;

    // Read rewards such as "ss_000,5|ss_001,2" (item, amount), and milestones such as "500,ss_000,10|1200,ss_001,3"
    // (score, item, amount). Both throw if the text is invalid. An empty text gives an empty list.
    static std::vector<CountObject> FormatRewards(std::string_view text);
    static std::vector<MilestoneInfo> FormatMileStone(std::string_view text);

private:
    void SendFinalScore();

    std::map<std::string, int, std::less<>> progressInfo;  // points per unit, by item id
    std::vector<MilestoneInfo> mileStones;
    Record<EventState> state;
    bool isSending = false;
};
