#include "game/events/boards/DiceNoel.h"

#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/liveops/line/LiveopsMetaController.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperLiveops.h"

namespace {
constexpr int winterLine = 2, winterGarden = 3;
constexpr std::int64_t secondsBehindGarden = 5 * Utils::secondsADay;

const GardenEventState* WinterGarden() {
    const GardenEventState* garden = DataController::Data().activeGardenEvent.get();
    return garden && garden->id == winterGarden ? garden : nullptr;
}
}

bool DiceNoel::IsGardenCounting() {
    const GardenEventState* garden = WinterGarden();
    return garden && !garden->isCompleted && TimeManager::UnixTimeNow() < garden->endTimeStamp;
}

void DiceNoel::Activate() {
    const GameData& game = DataController::Data();
    if (Contains(game.finishedGardenEvents, winterGarden)) return;
    LiveopsLineData& line = *DataWrapperLiveops::GetLineData(winterLine);
    if (const GardenEventState* garden = WinterGarden()) {
        if (line.currentEventId == LiveopsDiceNoelController::Instance().eventId) return;
        line.restartTime = garden->startTimeStamp + secondsBehindGarden;
        LiveopsMetaController::AddEventStartSchedule(winterLine, line.restartTime);
    } else if (!game.unfinishedGardenEvent || game.unfinishedGardenEvent->id != winterGarden) {
        line.restartTime = LiveopsLineData::never;  // until that garden starts
        MessageManager::AddSubscriber(QenMessageType::OnStartGardenEvent, this);
    }
}

void DiceNoel::HandleMessage(const Message&) {
    const GardenEventState* garden = WinterGarden();
    if (!garden) return;
    DataWrapperLiveops::GetLineData(winterLine)->restartTime = garden->startTimeStamp + secondsBehindGarden;
    MessageManager::RemoveSubscriber(QenMessageType::OnStartGardenEvent, this);
}
