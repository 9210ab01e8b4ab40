// The build menu: a sheet at the bottom of the island with all that can be put up or bought, on seven tabs. Away from home
// it only sells energy and tickets.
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
    // Tabs are numbered as `BuildMenu::Tab` has them.
    void Show(int tab);
    void Tab(int index);
    void Close();                                                 // on the next frame
    static void TabStatic(int index) { Instance()->Tab(index); }  // unused so far
    static void CloseStatic();
    static void EnableEnergyButton();  // unused so far

    // --- For who leads the player ---
    void ShowHandAt(std::string_view id);              // a card of the tab that is showing
    Handle<MenuCard> Card(std::string_view id) const;  // of the tab that is showing; empty where it has none
    Handle<TabEnergy> EnergyTab() const;

    // The island keeps still under a finger on the sheet.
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
    std::string purseId;  // the currency that is counted there: coins beside decorations, else tickets
    HudCounter purse{*this, [this](int count) { purseText->SetText(std::to_string(count)); }};
    RoutineHandle closeSoon;
    DESCRIBE(BuildingUI, Popup, all, purseIcon, purseText, Show, Tab, Close, OnPointerEnter, OnPointerExit)
};
