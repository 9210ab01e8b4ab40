#include "game/farm/decorations/PirateWheelDecoration.h"

#include "game/core/MessageManager.h"
#include "game/objects/Bounce.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(PirateWheelDecoration)

namespace {
constexpr std::string_view wheelId = "pirate_wheel";

WheelState& WheelOfIsland() { return DataWrapperInfo::CurrentMap().wheelState; }
}

void PirateWheelDecoration::Init(Vector2Int cell) {
    Decoration::Init(cell);
    TimeManager::SubscribeNewDayEvent(this, [this] { ResetOnNewDay(); });
    MessageManager::AddSubscriber(QenMessageType::OnMiningResource, this);
    ResetOnNewDay();
}

void PirateWheelDecoration::ResetNewDay() {
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (WheelState& wheel = WheelOfIsland(); !TimeManager::IsToday(wheel.resetTimeStamp)) {
        wheel.resetTimeStamp = now;
        wheel.adsSpinToday = 0;
        wheel.freeSpinToday = true;
        DataController::SaveData(true);
    }
}

void PirateWheelDecoration::ResetOnNewDay() {
    ResetNewDay();
    ShowFreeSpin();
}

void PirateWheelDecoration::ShowFreeSpin() {
    if (WheelOfIsland().freeSpinToday) panelHarvest->Show("free_spin");
    else panelHarvest->Hide();
}

void PirateWheelDecoration::OnClick() {
    if (BuildingManager::Instance()->IsMovingState()) return;
    Bounce(*avatarHolder);
    onOpenWheel();
}

// Every spin is reported as a harvest.
void PirateWheelDecoration::HandleMessage(const Message& message) {
    Decoration::HandleMessage(message);
    if (message.type == QenMessageType::OnMiningResource && message.Get<std::string>(0) == wheelId) ShowFreeSpin();
}
