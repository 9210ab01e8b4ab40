// The rules of a board of dice. Energy that the player spends on the islands becomes throws; the pawn walks as far as the die
// shows, and its cell's prize is won. Points among the prizes lead to greater ones; what for, is each board's own rule.
//
// A throw is booked as a whole at the tap: its price, the cell, the points, and all that it wins is owed. What the player
// sees after that only shows it.
#pragma once

#include "game/catalog/events/LiveopsDiceConfig.h"
#include "game/liveops/line/LineEvent.h"

struct LiveopsDiceData {
    int energyPoint = 0;   // towards throws
    int currentPoint = 0;  // collected; the winter board spends them
    int currentMilestone = 0;
    int goldCount = 0;  // landings on gold
    int rollCount = 0;
    std::vector<int> rewardClaimedInCurrentMilestone;  // bought already, by their index in the stage
    int currentStep = 0;                               // where the pawn stands

    void AfterRead();
    FIELDS(LiveopsDiceData, energyPoint, currentPoint, currentMilestone, goldCount, rollCount, rewardClaimedInCurrentMilestone, currentStep)
};

struct DiceThrow {
    int face = 0;
    int from = 0;           // the cell where the pawn stood
    RewardBatch prize;      // of the cell where it lands; empty when nothing lies there
    RewardBatch milestone;  // reached with the points in it
};

class DiceEvent : public LineEventWith<LiveopsDiceConfig, LiveopsDiceData> {
public:
    static constexpr std::string_view rewardSource = "liveops_dice";  // as which all their prizes are reported

    const std::string pointId;

    void StartEvent(int lineId) override;
    // Its time is not up. The record stays a moment longer.
    bool IsOpen() const;

    // --- Throws ---
    int Throws() const { return Data()->energyPoint / Config()->energyToRollOnce; }
    int EnergyTowardsNext() const { return Data()->energyPoint % Config()->energyToRollOnce; }
    bool CanRoll() const { return IsOpen() && Throws() > 0; }
    void AddEnergy(int amount);
    void AddThrows(int count) { AddEnergy(count * Config()->energyToRollOnce); }
    // Takes one of the throws; nothing happens when there is none.
    std::optional<DiceThrow> Roll();
    // The lesson's throw is a present: it shows that face, and takes none.
    std::optional<DiceThrow> RollFace(int face);

    // Which faces may come now: a player who has met too little gold is led to it, who met too much, past it.
    static std::vector<int> PossibleFaces(const LiveopsDiceConfig& board, const LiveopsDiceData& data);

    // What lies on a cell: once there is nothing left to reach, points turn into a little energy.
    CountObject PrizeAt(int step) const;
    bool IsLadderDone() const { return std::size_t(Data()->currentMilestone) >= Config()->milestones.size(); }

    // Tells what was reached with them.
    virtual RewardBatch AddPoint(int amount) = 0;

    Event<> onUpdateEnergyPoint;
    Event<> onLevelUpMilestone;

protected:
    DiceEvent(std::string_view eventId, std::string_view pointId) : LineEventWith(eventId), pointId(pointId) {}

    void Settle() override { LineData()->isComplete = IsLadderDone(); }
    static RewardBatch Owe(const std::vector<CountObject>& prizes);

private:
    DiceThrow Book(int face);
};
