// Base class of the dice events, with their rules. Energy spent on the islands gives throws. The pawn walks as many
// cells as the die shows, and the player wins the prize of the cell where it stops. Some prizes are points, which
// lead to greater prizes; the two boards differ in how.
//
// A throw is saved as a whole at the tap: its price, the pawn's cell, the points, and the prizes as pending rewards.
// The animation after that only shows the result.
#pragma once

#include "game/catalog/events/LiveopsDiceConfig.h"
#include "game/liveops/line/LineEvent.h"

struct LiveopsDiceData {
    int energyPoint = 0;   // energy spent that has not been used for a throw yet
    int currentPoint = 0;  // points collected; the winter board spends them
    int currentMilestone = 0;
    int goldCount = 0;  // how often the pawn has landed on gold
    int rollCount = 0;
    std::vector<int> rewardClaimedInCurrentMilestone;  // indices of the rewards already bought in the current stage
    int currentStep = 0;                               // the cell on which the pawn stands

    void AfterRead();
    FIELDS(LiveopsDiceData, energyPoint, currentPoint, currentMilestone, goldCount, rollCount, rewardClaimedInCurrentMilestone, currentStep)
};

struct DiceThrow {
    int face = 0;
    int from = 0;           // the cell where the pawn stood
    RewardBatch prize;      // of the cell where the pawn stops; may be empty
    RewardBatch milestone;  // of a milestone reached by this throw; usually empty
};

class DiceEvent : public LineEventWith<LiveopsDiceConfig, LiveopsDiceData> {
public:
    static constexpr std::string_view rewardSource = "liveops_dice";  // source of all prizes, for analytics

    const std::string pointId;  // item id of the event's points

    void StartEvent(int lineId) override;
    // False as soon as the time is up. IsActive stays true until the next frame.
    bool IsOpen() const;

    // --- Throws ---
    int Throws() const { return Data()->energyPoint / Config()->energyToRollOnce; }
    int EnergyTowardsNext() const { return Data()->energyPoint % Config()->energyToRollOnce; }
    bool CanRoll() const { return IsOpen() && Throws() > 0; }
    void AddEnergy(int amount);
    void AddThrows(int count) { AddEnergy(count * Config()->energyToRollOnce); }
    // Uses one of the player's throws. Returns nothing if there is none.
    std::optional<DiceThrow> Roll();
    // The free throw in the tutorial, which always shows `face`.
    std::optional<DiceThrow> RollFace(int face);

    // Returns the faces that the next throw may show. They are limited if the pawn has landed on gold too rarely or too often.
    static std::vector<int> PossibleFaces(const LiveopsDiceConfig& board, const LiveopsDiceData& data);

    // Returns the prize of a cell. When all milestones are reached, a little energy replaces the points.
    CountObject PrizeAt(int step) const;
    bool IsLadderDone() const { return std::size_t(Data()->currentMilestone) >= Config()->milestones.size(); }

    // Adds points, and returns the prizes of a milestone reached with them.
    virtual RewardBatch AddPoint(int amount) = 0;

    Event<> onUpdateEnergyPoint;
    Event<> onLevelUpMilestone;

protected:
    DiceEvent(std::string_view eventId, std::string_view pointId) : LineEventWith(eventId), pointId(pointId) {}

    void Settle() override { LineData()->isComplete = IsLadderDone(); }
    static RewardBatch AddPending(const std::vector<CountObject>& prizes);

private:
    DiceThrow ApplyThrow(int face);
};
