#include "game/inventory/InventoryUI.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/inventory/InventoryBadge.h"
#include "game/inventory/InventoryTabs.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(InventoryUI)

namespace {
enum InventoryPage { MaterialPage, ToolPage, SpecialPage, IslandPage };
}

void InventoryUI::Initialize() {
    for (const auto& page : Object().GetAllInChildren<TabInventory>(true)) page->SpawnItems();
    pages->onChanged.Add(this, &InventoryUI::HighlightChosenTab);
    InventoryBadge::onChanged->Add(this, &InventoryUI::ShowNotiTabSpecial);
}

void InventoryUI::Show() {
    pages->Exit();
    info->Close();
    Open();
    ShowTabsOf(DataWrapperInfo::CurrentMap().id);
    UpdateQuantity();
    AudioManager::PlaySfx(appearClip);
    ShowNotiTabSpecial();
    textFirstIAPGift->SetText("+100 " + GameUtils::GetTranslateText("capacity"));
    textFirstIAPGift->Object().SetActive(DataController::Data().hasFirstIAPBoost);
}

void InventoryUI::ShowTabsOf(int island) {
    const bool isEvent = island >= Constants::FIRST_EVENT_ISLAND, isHome = island == Constants::HOME_ISLAND;
    tabs->Child(MaterialPage).SetActive(!isEvent);
    tabs->Child(ToolPage).SetActive(!isEvent);
    tabs->Child(IslandPage).SetActive(!isHome);
    if (!isHome) SpriteController::ShowIcon(islandIcon, "iv_" + std::to_string(island));
    Tab(isEvent ? IslandPage : MaterialPage);
}

void InventoryUI::HighlightChosenTab() {
    for (SceneObject* tab : tabs->Children()) {
        SceneObject& icon = *tab->Find("Icon");
        Tween::StopAll(&icon);
        ScaleTo(icon, tab->ChildIndex() == pages->CurrentIndex() ? 1 : 0.88f, 0.2f);
    }
}

void InventoryUI::ShowNotiTabSpecial() { notiTabSpecial->SetActive(InventoryBadge::IsOn()); }

void InventoryUI::UpdateQuantity() {
    const int load = DataWrapperItem::InventoryCount(), most = std::max(1, DataWrapperInfo::MaxInventory());
    sliderQuantity->Show(float(load) / float(most), std::to_string(load) + "/" + std::to_string(most));
    btnUpgrade->Init(std::string(Constants::ID::STORAGE_HOUSE_ID), [this] { Close(); });
}

void InventoryUI::Close() {
    if (IsOpen()) AudioManager::PlaySfx(disappearClip);
    RunTweenClosePopup();
}

void InventoryUI::OnEnabled() {
    Popup::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
}
