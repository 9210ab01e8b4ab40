#include "game/crafting/buildings/HarvestTool.h"

#include "game/core/Utils.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(HarvestTool)

void HarvestTool::Init(QueuedCraft shown) {
    if (std::exchange(craft, std::move(shown)) != craft && craft) {
        SpriteController::ShowIcon(iconActive, craft->id);
        SpriteController::ShowIcon(iconComplete, ReadyIconId());
    }
    UpdateStatus();
}

void HarvestTool::UpdateStatus() {
    const std::int64_t left = GetTimeRemain();
    Object().SetActive(craft && (left == 0 || IsRunning()));
    panelActive->SetActive(left > 0);
    panelComplete->SetActive(left == 0);
    if (left > 0) textTime->SetText(Utils::FormatTimeSecond(left));
}

QueuedCraft HarvestTool::OnClickHarvest() {
    const QueuedCraft ready = craft;
    return ready && Crafts::IsComplete(*ready) && Collect(ready) ? ready : nullptr;
}

bool HarvestTool::Collect(const QueuedCraft& ready) {
    if (Crafts::HasRoomFor(ready->id)) return Crafts::Collect(ready, Object());
    Crafts::ShowInventoryFull(ready->id);
    return false;
}
