#include "game/inventory/InfoInventory.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/inventory/EleInventoryUI.h"
#include "game/inventory/InventoryUI.h"
#include "game/inventory/PickBoxOpen.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Pointer.h"

REGISTER(InfoInventory)

namespace {
constexpr double secondsUntilStream = 0.8, secondsPerUnit = 0.1;
constexpr Color pressedTint{0.8f, 0.8f, 0.8f, 1};
constexpr float gapToCell = 12, heightOfTabs = 116;

bool IsPickBox(std::string_view id) { return id.starts_with("pb_"); }
}

void InfoInventory::Init(EleInventoryUI& element) {
    Close();
    currentElement = &element;
    id = element.Id();
    nameText->SetKey("name_" + id);
    description->SetKey("des_" + id);
    ShowExchange();
    ShowStock();
    PlaceBeside(element.Object());
    Object().SetActive(true);
}

// Places the bubble on the side with more room, below the tabs and within the panel.
void InfoInventory::PlaceBeside(const SceneObject& cell) {
    const SceneObject& panel = *Object().Parent();
    const Vector3 at = panel.World().ApplyInverse(cell.Position());
    const Vector2 half = Object().Size() * 0.5f;
    const float side = at.x > 0 ? -1 : 1, reach = panel.Size().y / 2 - half.y;
    const float y = std::clamp(at.y, -reach, reach - heightOfTabs);
    Object().SetAnchoredPosition({at.x + side * (cell.Size().x / 2 + gapToCell + half.x), y});
    tail->SetAnchoredPosition({-side * (half.x - 7), at.y - y});
    tail->SetLocalAngle(-side * 90);
}

void InfoInventory::ShowExchange() {
    const auto material = ConfigWrapperItem::GetMaterialData(id);
    const auto tool = ConfigWrapperItem::GetToolData(id);
    const int unlockLevel = ConfigWrapperItem::GetItemUnlockLevel(id);
    const bool isLocked = (material || tool) && DataWrapperInfo::Level() < unlockLevel;
    exp = material ? material->toExp : tool ? tool->toExp : 0;
    isExchangeable = !isLocked && (exp > 0 || (tool && tool->mapId < Constants::FIRST_EVENT_ISLAND));

    const bool canOpen = IsPickBox(id) && DataWrapperItem::GetItem(id) > 0;
    btnUse->SetActive(canOpen);
    buttonExchangeExp->Object().SetActive(!IsPickBox(id));
    exchangePanel->SetActive(isExchangeable);
    textExp->SetText(std::to_string(exp));
    textLock->Object().SetActive(!isExchangeable);
    if (isLocked) textLock->SetKey("unlock_at_level", {std::to_string(unlockLevel)});
    else textLock->SetKey(canOpen ? "pick_box_ready" : "Can not exchange");
}

void InfoInventory::ShowStock() {
    textQuantity->SetText("1/" + std::to_string(DataWrapperItem::GetItem(id)));
    buttonExchangeExp->SetGrey(!CanExchange());
}

void InfoInventory::Close() {
    if (const auto element = std::exchange(currentElement, {})) element->CheckUnlock();
    buttonExchangeExp->SetTint({});
    Object().SetActive(false);
}

void InfoInventory::OnFrame() {
    if (!Pointer::WasPressed()) return;
    const auto isOwnButton = [this](const Handle<SceneObject>& hit) {
        return hit->IsBelow(buttonExchangeExp->Object()) || hit->IsBelow(*buttonFind) || hit->IsBelow(*btnUse);
    };
    if (std::ranges::none_of(TouchInputHelper::GetRaycastUIHit(), isOwnButton)) Close();
}

void InfoInventory::Find() {
    if (IsPickBox(id)) Notify::Instance()->Show(GameUtils::GetTranslateText("des_pick_box_find"), 3);
    else FindSource(id);
    Close();
    InventoryUI::Instance()->Close();
}

// --- Exchange ---

bool InfoInventory::CanExchange() const { return isExchangeable && DataWrapperItem::GetItem(id) > 0; }

void InfoInventory::OnTouchExchange() {
    if (!CanExchange() || delayExchangeRoutine) return;
    buttonExchangeExp->SetTint(pressedTint);
    isStreaming = false;
    delayExchangeRoutine = StartRoutine(ExchangeWhileHeld());
}

Routine InfoInventory::ExchangeWhileHeld() {
    for (double due = Clock::RealSeconds() + secondsUntilStream; CanExchange(); due += secondsPerUnit) {
        co_await RealSeconds(due - Clock::RealSeconds());
        isStreaming = true;
        ExchangeOne();
    }
}

void InfoInventory::OnReleaseExchange() {
    const bool wasTap = delayExchangeRoutine && !isStreaming && !Pointer::WasCancelled();
    OnExitExchange();
    if (wasTap) ExchangeOne();
}

void InfoInventory::OnExitExchange() {
    StopRoutine(delayExchangeRoutine);
    buttonExchangeExp->SetTint({});
}

void InfoInventory::ExchangeOne() {
    if (!CanExchange()) return;
    DataWrapperItem::RemoveItem(id, 1);
    DataWrapperInfo::AddExp(exp);
    DataController::SaveData(true);
    Rewards::Fly({{Constants::ID::EXP_ID, 1}}, buttonExchangeExp->Object());
    ShowStock();
    AudioManager::PlaySfx(clickClip);
    MessageManager::SendMessage({QenMessageType::OnExchangeExp, exp});
    MessageManager::SendMessage({QenMessageType::OnDataChange, true});
}

// --- Pick boxes ---

void InfoInventory::OnClickUse() {
    Close();
    const auto box = ConfigWrapperItem::GetPickBoxData(id);
    if (DataWrapperItem::GetItem(id) < 1 || box->rewards.empty()) return;
    if (!box->random) return ChooseFromBox();
    DataWrapperItem::RemoveItem(id, 1);
    RewardPanel::Show({Random::Pick(box->rewards).array, id});
}

void InfoInventory::ChooseFromBox() {
    Tween::StopAll(&*popupInventory);
    ScaleTo(*popupInventory, 0, 0.1f);
    PickBoxOpen::Instance()->Show(id, [frame = popupInventory] {
        if (frame) ScaleTo(*frame, 1, 0.25f).Ease(EaseKind::OutBack);
    });
}
