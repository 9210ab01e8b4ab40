// A leaderboard of the backend that the player takes part in: what brings points, the prizes on the way, and the saved
// score. It listens as long as it lives.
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
    // Throws for an event whose texts make no sense. Joins it, if the player has not done so before.
    explicit LeaderBoardInstance(EventData event);

    const EventData Data;
    const std::string& TriggerPoint() const { return Data.triggerPoint; }
    const std::vector<MilestoneInfo>& MileStones() const { return mileStones; }
    const Record<EventState>& State() const { return state; }
    std::int64_t EndTime() const;  // Unix seconds
    // The backend ranks by the last score that it has heard, and some are dropped on the way. In the last seconds none may be.
    bool IsAboutToEnd() const;
    bool IsClaimed(int milestone) const;
    bool CanClaim(int milestone) const;
    bool HasMilestoneToClaim() const;

    // Where the points come from that are earned next; otherwise they fly from the player's finger.
    Handle<SceneObject> ProgressPropSpawn;
    // With the points just earned.
    Event<int> onScore;

    void HandleMessage(const Message& message) override;

    // "ss_000,5|ss_001,2", and "500,ss_000,10|1200,ss_001,3". Both throw for anything else; an empty text holds nothing.
    static std::vector<CountObject> FormatRewards(std::string_view text);
    static std::vector<MilestoneInfo> FormatMileStone(std::string_view text);

private:
    void SendForSure();

    std::map<std::string, int, std::less<>> progressInfo;  // points for each unit of an item
    std::vector<MilestoneInfo> mileStones;
    Record<EventState> state;
    bool isSending = false;
};
