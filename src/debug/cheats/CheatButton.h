// The testers' levers, each of which rewrites a piece of the player's state, the clock or the display. It sits on the
// cheat panel and on every button that leads to a lever, and lets its object be seen only by a tester who is logged in.
//
// A lever whose field holds no whole number throws before it has changed anything.
#pragma once

#include "runtime/ui/InputField.h"
#include "runtime/ui/Slider.h"

class CheatButton : public Component {
public:
    void OnClickShowHideCheat();  // the testers' buttons of the HUD, on every island

    // --- What the player has ---
    void OnClickSetExp();  // the level stays
    void OnClickSetGem();
    void OnClickSetCoin();
    void OnClickSetInventory();  // its room
    void OnClickResetInventory();
    void OnClickClearInventory();
    void OnClickSetItem();
    void OnClickSetFullEnergy();
    void OnClickAddGardenPoint();

    // --- How far the player has come (CheatButtonProgress.cpp) ---
    // To that level, with all quests below it done and none of the others. Their rewards are not given.
    void OnClickGoQuest();
    // Another island than this one is as if it had never been visited.
    void OnClearMapData();
    void DisableTutSplash();
    void EnableTut();
    void OnClickClearTut();  // they come again, but for the very first one

    // --- The bot and the clock (CheatButtonTime.cpp) ---
    // The bot plays with plenty of gems, energy and room; the player's own come back when it is switched off.
    void OnClickAutoTut();
    void OnChangeAutoSpeed(float speed);
    void OnClickAddTime(int hours);
    void OnClickTime();  // the device's clock or the server's

    // --- Sales (CheatButtonSales.cpp) ---
    // Whatever its trigger and quota say. A name that tells no kind of sale goes to the kind that was told last.
    void OnClickOpenIAP();
    void CheckPackByName(std::string_view name);

    // --- Looking behind the scenes ---
    void OnClickCulling(std::string layer);
    void OnClickShowTouchBlock();
    void OnClickGoMapReset();    // to the scene "Cheat"
    void ForceNoFillMaxAds() {}  // the local service's `ad-unit` does that

    void OnCreated() override;
    void OnEnabled() override;
    void OnFirstFrame() override;

private:
    Routine ShowToTesters();
    void ShowClock();
    void ShowAutoSpeed();

    static int NumberIn(const InputField& field);
    static void AnnounceChange();
    static void AnnounceAndSave();

    Handle<InputField> inputFieldQuestLevel, inputFieldGem, inputFieldExp, inputFieldCoin, inputFieldMapClear, inputFieldSetInventory,
        inputFieldItemId, inputFieldItemCount, inputFieldOpenIAP;
    Handle<Slider> autoSlider;
    std::vector<Handle<SceneObject>> notAllowOutsideEditor;  // only on the device that the setting "developerDevice" names
    Handle<Text> timeText;

    std::string_view packName;  // the kind of sale
    std::vector<std::string> currentMasks{"Default", "Water", "UI", "Background", "Cloud", "Mineral"};
    bool isWaitingForLogin = false;
    DESCRIBE(CheatButton, Component, inputFieldQuestLevel, inputFieldGem, inputFieldExp, inputFieldCoin, inputFieldMapClear,
             inputFieldSetInventory, inputFieldItemId, inputFieldItemCount, inputFieldOpenIAP, autoSlider, notAllowOutsideEditor, timeText,
             OnClickShowHideCheat, OnClickSetExp, OnClickSetGem, OnClickSetCoin, OnClickSetInventory, OnClickResetInventory,
             OnClickClearInventory, OnClickSetItem, OnClickSetFullEnergy, OnClickAddGardenPoint, OnClickGoQuest, OnClearMapData,
             DisableTutSplash, EnableTut, OnClickClearTut, OnClickAutoTut, OnClickAddTime, OnClickTime, OnClickOpenIAP, OnClickCulling,
             OnClickShowTouchBlock, OnClickGoMapReset, ForceNoFillMaxAds)
};
