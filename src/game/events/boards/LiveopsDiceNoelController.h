// The dice event with the winter board. The player spends its points on prizes, stage by stage. Throws can be bought with gems.
#pragma once

#include "game/events/boards/DiceEvent.h"
#include "game/liveops/line/LiveopsConstants.h"

class LiveopsDiceNoelController : public DiceEvent, public RunSingleton<LiveopsDiceNoelController> {
public:
    static constexpr int ROLL_PRICE = 20;  // gems
    static constexpr int ROLL_PER_PURCHASE = 5;

    LiveopsDiceNoelController() : DiceEvent("liveops_dice_noel", LiveopsConstants::DICE_NOEL_POINT_ID) {}

    RewardBatch AddPoint(int amount) override;

    // --- The shop ---
    const LiveopsDiceConfig::Milestone* CurrentStage() const;  // null if everything is bought or the time is up
    bool IsBought(int stage, int reward) const;
    // Returns how many points the player lacks for a reward of the current stage.
    int MissingFor(int reward) const;
    bool CanBuyAny() const;
    // Buys a reward of the current stage: takes the points and adds the prize to the pending rewards in one step.
    // Returns an empty batch if the reward cannot be bought.
    RewardBatch ClaimMilestone(int reward);
    // Returns the prize for a reward. Energy replaces garden points if the winter garden does not count them any more.
    static CountObject PrizeOf(const LiveopsDiceConfig::MilestoneReward& reward);

    // --- Throws for gems ---
    // Returns false and does nothing if the player lacks gems or the time is up.
    bool BuyThrows();
    // Converts throws that the player has as an item, for example from a sale, into throws on this board.
    void TakeHeldThrows();

    // Ignores OnOverrideConfig, because card albums do not change this board.
    void HandleMessage(const Message&) override {}

protected:
    void Begin() override { TakeHeldThrows(); }

private:
    void LevelUpMilestone();
};
