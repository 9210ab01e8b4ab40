// The inventory: everything that the player owns, on four pages, and how full it is.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/inventory/InfoInventory.h"
#include "game/objects/upgrade/UpgradeButton.h"
#include "game/shell/kit/ProgressBar.h"
#include "game/shell/popups/Popup.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/sound/Sound.h"

// Forwards the player's input to the parts of a popup. An index given to Tab goes unchanged to the
// state machine, so the order of the pages must match the indexes that the callers pass. The close
// button takes the same path as a call to Close. Messages serve only as a signal: whatever
// arrives, its content is ignored and UpdateQuantity is called.
class InventoryUI : public BasePopup<InventoryUI>, public IMessageHandle {
public:
    void Show();
    void Tab(int index) { pages->ChangeToIndex(index); }
    void Close();
    void UpdateQuantity();

    void Initialize() override;
    void OnClickClose() override { Close(); }
    void HandleMessage(const Message&) override { UpdateQuantity(); }
    void OnEnabled() override;

private:
    void ShowTabsOf(int island);
    void HighlightChosenTab();
    void ShowNotiTabSpecial();

    Handle<SceneObject> tabs;
    Handle<StateMachine> pages;
    Handle<Image> islandIcon;
    Handle<ProgressBar> sliderQuantity;
    Handle<UpgradeButton> btnUpgrade;
    Handle<InfoInventory> info;
    Sound appearClip, disappearClip;
    Handle<SceneObject> notiTabSpecial;
    Handle<Text> textFirstIAPGift;
    DESCRIBE(InventoryUI, Popup, tabs, pages, islandIcon, sliderQuantity, btnUpgrade, info, appearClip, disappearClip, notiTabSpecial,
             textFirstIAPGift, Show, Tab, Close)
};
