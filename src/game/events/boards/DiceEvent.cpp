#include "game/events/boards/DiceEvent.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/rewards/Rewards.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Random.h"

void LiveopsDiceData::AfterRead() {
    for (int* number : {&energyPoint, &currentPoint, &currentMilestone, &goldCount, &rollCount})
        *number = std::clamp(*number, 0, CountObject::largest);
    currentStep = std::max(currentStep, 0) % LiveopsDiceConfig::TOTAL_STEP;
}

// A new board always starts with the usual prizes. The card album's prizes only replace those of a running board.
void DiceEvent::StartEvent(int lineId) {
    ReadConfig("ConfigLiveops/" + eventId);
    LineEvent::StartEvent(lineId);
}

bool DiceEvent::IsOpen() const { return IsActive() && TimeManager::UnixTimeNow() < EndTime(); }

// --- Throws ---

void DiceEvent::AddEnergy(int amount) {
    Data()->energyPoint = std::min(Data()->energyPoint + amount, CountObject::largest);
    onUpdateEnergyPoint();
    SaveData();
}

std::vector<int> DiceEvent::PossibleFaces(const LiveopsDiceConfig& board, const LiveopsDiceData& data) {
    std::vector<int> all = {1, 2, 3, 4, 5, 6};
    const auto isGold = [&](int face) { return board.StepAt(data.currentStep + face).color == LiveopsDiceConfig::Gold; };
    const float rate = data.rollCount > 0 ? float(data.goldCount) / float(data.rollCount) : 0;
    if (rate < board.minRate / 100) {
        const auto nearest = std::ranges::find_if(all, isGold);
        if (nearest != all.end()) return {*nearest};
    } else if (rate > board.maxRate / 100) std::erase_if(all, isGold);
    return all;
}

std::optional<DiceThrow> DiceEvent::Roll() {
    if (!CanRoll()) return {};
    Data()->energyPoint -= Config()->energyToRollOnce;
    ++Data()->rollCount;  // counted first, because the rate includes this throw
    const std::vector<int> faces = PossibleFaces(*Config(), *Data());
    return ApplyThrow(Random::Pick(faces));
}

std::optional<DiceThrow> DiceEvent::RollFace(int face) {
    if (!IsOpen()) return {};
    ++Data()->rollCount;
    return ApplyThrow(face);
}

DiceThrow DiceEvent::ApplyThrow(int face) {
    LiveopsDiceData& data = *Data();
    DiceThrow thrown{.face = face, .from = data.currentStep};
    data.currentStep = (data.currentStep + face) % LiveopsDiceConfig::TOTAL_STEP;
    if (Config()->StepAt(data.currentStep).color == LiveopsDiceConfig::Gold) ++data.goldCount;
    const CountObject prize = PrizeAt(data.currentStep);
    thrown.prize = AddPending({prize});
    if (prize.id == pointId) thrown.milestone = AddPoint(prize.count);
    SaveData();
    onUpdateEnergyPoint();
    MessageManager::SendMessage({QenMessageType::OnCompleteDiceRoll});
    return thrown;
}

// --- Prizes ---

CountObject DiceEvent::PrizeAt(int step) const {
    constexpr int pointsForOneEnergy = 10;
    CountObject prize = Config()->StepAt(step).reward;
    if (prize.id == pointId && IsLadderDone()) prize = {Constants::ID::ENERGY_ID, prize.count / pointsForOneEnergy};
    return prize.count > 0 ? prize : CountObject();
}

RewardBatch DiceEvent::AddPending(const std::vector<CountObject>& prizes) {
    const std::vector<CountObject> items = LiveopsUtils::FormatRewards(prizes);
    return items.empty() ? RewardBatch() : Rewards::AddPending({items, std::string(rewardSource)});
}
