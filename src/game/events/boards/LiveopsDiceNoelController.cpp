/*
 * Keeps the winter board's point balance, its shop and its supply of throws. AddPoint raises the
 * balance and ClaimMilestone spends it on a prize of the current stage; when the stage is empty,
 * the next one becomes current. CurrentStage guards the purchase and is null when nothing can be
 * bought any more. Both methods save before they raise their events, so listeners read the
 * finished state.
 */
#include "game/events/boards/LiveopsDiceNoelController.h"

#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/events/boards/DiceNoel.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperItem.h"

RewardBatch LiveopsDiceNoelController::AddPoint(int amount) {
    Data()->currentPoint = std::min(Data()->currentPoint + amount, CountObject::largest);
    SaveData();
    onUpdatePoint();
    // Points give no prize by themselves on this board; the player chooses one through
    // ClaimMilestone.
    return {};
}

// --- The shop ---

const LiveopsDiceConfig::Milestone* LiveopsDiceNoelController::CurrentStage() const {
    return !IsOpen() || IsLadderDone() ? nullptr : &Config()->milestones[std::size_t(Data()->currentMilestone)];
}

bool LiveopsDiceNoelController::IsBought(int stage, int reward) const {
    // Only the current stage needs the list of claimed rewards. If stage 2 is current, everything
    // in stage 1 counts as bought and nothing in stage 3 does.
    if (stage != Data()->currentMilestone) return stage < Data()->currentMilestone;
    return Contains(Data()->rewardClaimedInCurrentMilestone, reward);
}

int LiveopsDiceNoelController::MissingFor(int reward) const {
    // Needs a current stage, so callers check CurrentStage first. A price of 50 gives 20 with 30
    // points and 0 with 80.
    return std::max(0, CurrentStage()->rewards.at(std::size_t(reward)).point - Data()->currentPoint);
}

bool LiveopsDiceNoelController::CanBuyAny() const {
    const LiveopsDiceConfig::Milestone* stage = CurrentStage();
    // The loop tests `stage` too, so without a current stage it ends before MissingFor is reached.
    for (int i = 0; stage && i < int(stage->rewards.size()); ++i)
        if (!IsBought(Data()->currentMilestone, i) && MissingFor(i) == 0) return true;
    return false;
}

RewardBatch LiveopsDiceNoelController::ClaimMilestone(int reward) {
    const LiveopsDiceConfig::Milestone* stage = CurrentStage();
    if (!stage || IsBought(Data()->currentMilestone, reward) || MissingFor(reward) > 0) return {};
    const LiveopsDiceConfig::MilestoneReward bought = stage->rewards[std::size_t(reward)];
    // The payment, the claimed mark and the pending prize are all in place before SaveData below,
    // so that save holds them together.
    Data()->currentPoint -= bought.point;
    Data()->rewardClaimedInCurrentMilestone.push_back(reward);
    const RewardBatch prize = AddPending({PrizeOf(bought)});
    // Must be worked out before LevelUpMilestone clears the list. Comparing sizes is enough
    // because the IsBought check above keeps a reward from being listed twice.
    const bool isStageDone = Data()->rewardClaimedInCurrentMilestone.size() >= stage->rewards.size();
    if (isStageDone) LevelUpMilestone();
    SaveData();
    onUpdatePoint();
    if (isStageDone) onLevelUpMilestone();
    return prize;
}

void LiveopsDiceNoelController::LevelUpMilestone() {
    ++Data()->currentMilestone;
    Data()->rewardClaimedInCurrentMilestone.clear();
}

CountObject LiveopsDiceNoelController::PrizeOf(const LiveopsDiceConfig::MilestoneReward& reward) {
    // Only the kind of prize changes, not the amount: 5 garden points become 5 energy.
    const bool isWorthless = reward.reward.id == Constants::ID::GARDEN_POINT_ID && !DiceNoel::IsGardenCounting();
    return isWorthless ? CountObject(Constants::ID::ENERGY_ID, reward.reward.count) : reward.reward;
}

// --- Throws ---

bool LiveopsDiceNoelController::BuyThrows() {
    if (!IsOpen() || DataWrapperItem::Gem() < ROLL_PRICE) return false;
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, ROLL_PRICE);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "buy_dice", ROLL_PRICE);
    AddThrows(ROLL_PER_PURCHASE);
    return true;
}

void LiveopsDiceNoelController::TakeHeldThrows() {
    const int held = DataWrapperItem::GetItem(LiveopsConstants::DICE_NOEL_ROLL_ID);
    if (held < 1) return;
    // The items are removed as they are converted, so a repeated call does not count them again.
    DataWrapperItem::RemoveItem(LiveopsConstants::DICE_NOEL_ROLL_ID, held);
    AddThrows(held);
}
