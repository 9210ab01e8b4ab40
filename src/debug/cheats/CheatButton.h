// The testers' cheats. Each one changes a part of the player's state, the clock or the display. The component is on the cheat panel and on
// every button that leads to a cheat. It hides its object from everybody except testers who are logged in.
//
// If an input field does not contain a whole number, a cheat throws before it has changed anything.
#pragma once

#include "runtime/ui/InputField.h"
#include "runtime/ui/Slider.h"

class CheatButton : public Component {
public:
    void OnClickShowHideCheat();  // the testers' buttons in the HUD, on all islands

    // --- What the player has ---
    void OnClickSetExp();  // does not change the level
    void OnClickSetGem();
    void OnClickSetCoin();
    void OnClickSetInventory();  // sets the size of the storehouse
    void OnClickResetInventory();
    void OnClickClearInventory();
    void OnClickSetItem();  // sets the number of an item; adds points of an event
    void OnClickSetFullEnergy();
    void OnClickAddGardenPoint();

    // --- How far the player has come (CheatButtonProgress.cpp) ---
    // Sets the player's level. Quests below that level become completed, without their rewards; all others become open again.
    void OnClickGoQuest();
    // Resets an island as if it had never been visited. Does nothing for the current island.
    void OnClearMapData();
    void DisableTutSplash();
    void EnableTut();
    void OnClickClearTut();  // tutorials are shown again, except the very first one

    // --- The bot and the clock (CheatButtonTime.cpp) ---
    // Switches the bot on or off. It plays with plenty of gems, energy and room; afterwards the old amounts are restored.
    void OnClickAutoTut();
    void OnChangeAutoSpeed(float speed);
    void OnClickAddTime(int hours);
    void OnClickTime();  // switches between the device's clock and the server's

    // --- Sales (CheatButtonSales.cpp) ---
    // Opens a sale, whatever its trigger and quota say. If the pack's name matches no kind of sale, uses the last kind.
    void OnClickOpenIAP();
    void CheckPackByName(std::string_view name);

    // --- Debugging ---
    void OnClickCulling(std::string layer);
    void OnClickShowTouchBlock();
    void OnClickGoMapReset();    // to the scene "Cheat"
    void ForceNoFillMaxAds() {}  // use `ad-unit` of the local service instead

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
    std::vector<Handle<SceneObject>> notAllowOutsideEditor;  // shown only on the device that the setting "developerDevice" names
    Handle<Text> timeText;

    std::string_view packName;  // the kind of sale that was opened last
    std::vector<std::string> currentMasks{"Default", "Water", "UI", "Background", "Cloud", "Mineral"};
    bool isWaitingForLogin = false;
    DESCRIBE(CheatButton, Component, inputFieldQuestLevel, inputFieldGem, inputFieldExp, inputFieldCoin, inputFieldMapClear,
             inputFieldSetInventory, inputFieldItemId, inputFieldItemCount, inputFieldOpenIAP, autoSlider, notAllowOutsideEditor, timeText,
             OnClickShowHideCheat, OnClickSetExp, OnClickSetGem, OnClickSetCoin, OnClickSetInventory, OnClickResetInventory,
             OnClickClearInventory, OnClickSetItem, OnClickSetFullEnergy, OnClickAddGardenPoint, OnClickGoQuest, OnClearMapData,
             DisableTutSplash, EnableTut, OnClickClearTut, OnClickAutoTut, OnClickAddTime, OnClickTime, OnClickOpenIAP, OnClickCulling,
             OnClickShowTouchBlock, OnClickGoMapReset, ForceNoFillMaxAds)
};
