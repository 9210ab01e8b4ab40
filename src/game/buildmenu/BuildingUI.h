// The build menu: a panel at the bottom of the screen with everything that can be placed or bought, on seven tabs.
// On all islands except home, it only sells energy and tickets.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/rewards/HudCounter.h"
#include "game/shell/popups/Popup.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class BuildingUIGroup;
class MenuCard;
class TabEnergy;

class BuildingUI : public BasePopup<BuildingUI>, public IMessageHandle {
public:
    // Tabs are numbered as in `BuildMenu::Tab`.
    void Show(int tab);
    void Tab(int index);
    void Close();                                                 // on the next frame
    static void TabStatic(int index) { Instance()->Tab(index); }  // unused so far
    static void CloseStatic();
    static void EnableEnergyButton();  // unused so far

    // --- For tutorials and find buttons ---
    void ShowHandAt(std::string_view id);              // at a card of the open tab
    Handle<MenuCard> Card(std::string_view id) const;  // from the open tab; empty if it has none
    Handle<TabEnergy> EnergyTab() const;

    // Block touches on the island while the pointer is over the panel.
    void OnPointerEnter();
    void OnPointerExit();

    void Initialize() override;
    void OnClickClose() override { Close(); }
    void AutoClose() override { Close(); }
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void SlideIn();
    void ShowPurse(std::string_view currency);

    Handle<SceneObject> all;
    Handle<Image> purseIcon;
    Handle<Text> purseText;
    std::vector<Handle<BuildingUIGroup>> uiGroups;
    std::string purseId;  // the currency shown there: coins on the decorations tab, otherwise tickets
    HudCounter purse{*this, [this](int count) { purseText->SetText(std::to_string(count)); }};
    RoutineHandle closeSoon;
    DESCRIBE(BuildingUI, Popup, all, purseIcon, purseText, Show, Tab, Close, OnPointerEnter, OnPointerExit)
};
