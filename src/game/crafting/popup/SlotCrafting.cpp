#include "game/crafting/popup/SlotCrafting.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperTool.h"
#include "game/shell/CraftingView.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(SlotCrafting)

void SlotCrafting::Init(QueuedCraft shown) {
    if (std::exchange(craft, std::move(shown)) != craft) {
        running->Object().SetActive(false);  // shown again as a new button, which ignores a tap meant for the previous craft
        Tween::StopAll(&icon->Object());
        icon->Object().SetLocalScale(1.4f);
        ScaleTo(icon->Object(), 1, 0.35f).Ease(EaseKind::OutBounce);
    }
    Object().name = craft->id;
    SpriteController::ShowIcon(icon, IconId());
    StopAllRoutines();
    ShowState();
    if (!IsComplete()) StartRoutine(CountDown());
}

void SlotCrafting::Hide() {
    craft = {};
    Object().name = "Slot";
    icon->SetSprite(Sprite());
    StopAllRoutines();
    ShowState();
}

void SlotCrafting::ShowState() {
    const std::int64_t left = craft ? Crafts::TimeLeft(*craft) : 0;
    free->SetActive(!craft);
    icon->Object().SetActive(bool(craft));
    readyIcon->SetActive(craft && left == 0);
    waiting->SetActive(left > 0 && !IsRunning());
    running->Object().SetActive(left > 0 && IsRunning());
    if (left == 0) return;
    running->Show(left);
    progress->SetValue(1 - float(left) / float(std::max(ConfigWrapperItem::GetCraftableItem(craft->id)->craftTime, 1) * 60));
}

Routine SlotCrafting::CountDown() {
    while (!IsComplete()) {
        co_await RealSeconds(1);
        ShowState();
    }
    Crafts::AnnounceChange();
}

void SlotCrafting::OnClickComplete() {
    if (!craft || IsComplete()) return;
    const std::int64_t left = Crafts::TimeLeft(*craft);
    if (!Countdown::PayToFinish(left, "craft")) return;
    ForceComplete();
    running->LockPriceBriefly();  // the next craft has moved here, and the player may tap again to collect the finished one
    if (Countdown::PriceOf(left) > 0) MessageManager::SendMessage({QenMessageType::OnFinishTime, "craft"});
}

void SlotCrafting::ForceComplete() {
    if (!DataWrapperTool::ForceCompleteCraft(craft)) return;
    Crafts::AnnounceChange();
    DataController::SaveData(true);
    AudioManager::PlaySfx(finishGemClip);
}

void SlotCrafting::OnClickCancel() {
    const QueuedCraft cancelled = craft;
    if (!cancelled || !DataWrapperTool::CancelCraftItem(cancelled)) return;
    DataController::SaveData(true);
    AnnounceCancelled(*cancelled);
}

void SlotCrafting::AnnounceCancelled(const CraftState&) const {
    Crafts::AnnounceChange();
    MessageManager::SendMessage({QenMessageType::OnDataChange});
}

void SlotCrafting::Harvest() {
    if (!IsComplete()) return;
    const QueuedCraft ready = craft;
    if (!Crafts::HasRoomFor(ready->id)) {
        if (ConfigWrapperItem::IsFood(ready->id)) CloseCrafting();
        return Crafts::ShowInventoryFull(ready->id);
    }
    if (!Crafts::Collect(ready, icon->Object())) return;
    AudioManager::PlaySfx(harvestClip);
    if (ConfigWrapperItem::GetBoosterTimeData(ready->id)) VyrController::Instance()->LogEarnBoosterTime(ready->id);
    Crafts::AnnounceCollected(ready);
}
