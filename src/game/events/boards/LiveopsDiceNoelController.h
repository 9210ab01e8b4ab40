// The winter board: its points are money. Each stage is a shelf of prizes, and the next one opens when all are bought. Throws
// may be bought, too.
#pragma once

#include "game/events/boards/DiceEvent.h"
#include "game/liveops/line/LiveopsConstants.h"

class LiveopsDiceNoelController : public DiceEvent, public OncePerRun<LiveopsDiceNoelController> {
public:
    static constexpr int ROLL_PRICE = 20;  // gems
    static constexpr int ROLL_PER_PURCHASE = 5;

    LiveopsDiceNoelController() : DiceEvent("liveops_dice_noel", LiveopsConstants::DICE_NOEL_POINT_ID) {}

    RewardBatch AddPoint(int amount) override;

    // --- The shelf ---
    const LiveopsDiceConfig::Milestone* CurrentStage() const;  // null when all is bought
    bool IsBought(int stage, int reward) const;
    // So many points are missing for it.
    int MissingFor(int reward) const;
    bool CanBuyAny() const;
    // Takes the points, and owes the prize in the same step. Empty when it could not be bought.
    RewardBatch ClaimMilestone(int reward);
    // Points for the winter garden are energy once it counts none.
    static CountObject PrizeOf(const LiveopsDiceConfig::MilestoneReward& reward);

    // --- Throws for gems ---
    // False, and nothing happens, when the gems are missing or the time is up.
    bool BuyThrows();
    // The throws that the player holds as an item, from a sale, become his throws on the board.
    void TakeHeldThrows();

    // Albums have no word here.
    void HandleMessage(const Message&) override {}

protected:
    void Begin() override { TakeHeldThrows(); }

private:
    void LevelUpMilestone();
};
