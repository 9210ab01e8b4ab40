#include "game/events/boards/DiceAdapters.h"

#include "game/core/Constants.h"
#include "game/events/boards/DiceNoel.h"
#include "game/liveops/line/LiveopsMetaController.h"
#include "game/save/GameUtils.h"
#include "game/save/events/DataWrapperLiveops.h"

namespace {
const LineEventRegistration<LiveopsDiceController, DiceAdapter> diceRegistration;
const LineEventRegistration<LiveopsDiceNoelController, DiceNoelAdapter> diceNoelRegistration;
}

DiceBoardAdapter::DiceBoardAdapter(DiceEvent& board, std::initializer_list<QenMessageType> messageTypes)
    : EventAdapter(board, messageTypes), board(board) {
    board.onLevelUpMilestone.Add(this, [this] { Count("milestone_" + std::to_string(this->board.Data()->currentMilestone)); });
}

void DiceBoardAdapter::OnGameMessage(const Message& message) {
    const bool isEnergy = message.type == QenMessageType::OnConsumeItem && message.Get<std::string>(0) == Constants::ID::ENERGY_ID;
    if (isEnergy) board.AddEnergy(message.Get<int>(1));
}

EventResult DiceBoardAdapter::GetResult() const {
    const std::string ending = event.LineData()->isComplete ? "liveops_complete_" : "liveops_end_";
    return {GameUtils::GetTranslateText(ending + "title"), GameUtils::GetTranslateText(ending + "des"), {}, {}};
}

DiceNoelAdapter::DiceNoelAdapter() : DiceBoardAdapter(LiveopsDiceNoelController::Instance(), {QenMessageType::OnReceiveItem}) {
    DataWrapperLiveops::workarounds->push_back(std::make_shared<DiceNoel>());
}

void DiceNoelAdapter::OnGameMessage(const Message& message) {
    DiceBoardAdapter::OnGameMessage(message);
    const bool isThrow =
        message.type == QenMessageType::OnReceiveItem && message.Get<std::string>(0) == LiveopsConstants::DICE_NOEL_ROLL_ID;
    if (isThrow) LiveopsDiceNoelController::Instance().TakeHeldThrows();
}
