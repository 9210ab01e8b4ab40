// The HUD, which is always visible on an island: energy with its countdown, gems, level and experience, how full
// the inventory is, and the buttons at the bottom.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/rewards/HudCounter.h"
#include "game/rewards/RewardCounters.h"
#include "game/shell/SceneRoles.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

// A declaration is enough here because the class holds just a handle to it.
class PassiveTutorialObject;

// Combines the HUD component with the roles in which other code reaches it: as the singleton, as
// the source of targets for reward counters, as a part of the main UI that can be shown and
// hidden, and as the view that opens the inventory. The counters hold the numbers on display,
// separate from the saved data, which is read anew at each update.
class UIPlay : public Component,
               public Singleton<UIPlay>,
               public IMessageHandle,
               public RewardCounters,
               public MainUIPart,
               public StorageView {
public:
    // Falls back to the bag when the counter's own icon is hidden or its building does not exist.
    Handle<SceneObject> CounterOf(RewardCounter counter) const override;

    void UpdateText();              // all counters, without animation
    void UpdateTextsContinously();  // increases are animated
    // Kept apart from UpdateTextsContinously, which leaves out the inventory; a data change calls
    // both.
    void UpdateStorageContinously();

    void Show() override;
    void Hide() override;
    void ShowBottomUI();  // does nothing while a HudBarHider is active
    void HideBottomUI();

    void OnClickBuildingIcon() { onOpenBuildMenu(); }
    void OnClickStorageIcon() { ShowInventory(); }
    void ShowInventory() override;
    void OnClickLevel();
    void OnClickProfile();
    void OnClickAddGem() { OpenGemOffers(); }
    void OnClickAddEnergy();

    void CheckSpawnPassiveTut();  // shows the hint at the build button
    void CheckNotiEnergyActive();
    void CheckEffectActive();  // shows the snow if it is on in the settings

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnEnabled() override;

private:
    Routine CountDownEnergyRoutine();
    void CountExp();
    void ShowEnergy(int energy);
    // The need is a parameter because during a level-up it belongs to the level whose bar is being
    // filled.
    void ShowExp(int exp, int need);
    void ShowStorage(int load);
    void ShowUnlockedButtons();
    void FadeBottom(bool isShown);
    void ShowNotiInventory();
    void OnNewDay();

    // Bound from outside the class; without a binding, the build button stays hidden.
    SceneEvent onOpenBuildMenu;
    Handle<SceneObject> bag, gemIcon, energyIcon, expIcon, buildIcon, gardenEventIcon, btnAddEnergy;
    Handle<Text> textCurrency, textLevel, textExp, textEnergy, textEnergyCountdown, textQuantity;
    Handle<Slider> sliderQuantity, sliderExp, sliderEnergy;
    Handle<SceneObject> panelEnergyCountDown;
    // canvasGroup covers the HUD as a whole for Show and Hide, panelBot just the bottom bar, so
    // the two can be hidden independently.
    Handle<CanvasGroup> canvasGroup, panelBot;
    Handle<SceneObject> notiEnergy, notiInventory, effectObject;

    // The callbacks capture this and read the members when they run. They are initialized before
    // shownLevel and shownNeed below, so a counter must not draw until construction is complete.
    HudCounter energy{*this, [this](int value) { ShowEnergy(value); }};
    HudCounter gems{*this, [this](int value) { textCurrency->SetText(std::to_string(value)); }};
    HudCounter exp{*this, [this](int value) { ShowExp(value, shownNeed); }};
    HudCounter storage{*this, [this](int value) { ShowStorage(value); }};
    // The level whose number is on display; a difference from the saved level tells CountExp that
    // a level-up has to be animated.
    int shownLevel = 0;
    // Starts at 1, so dividing by it is valid before the first UpdateText.
    int shownNeed = 1;
    // Kept so that a new fade can stop the one still running.
    Tween bottomFade;
    Handle<PassiveTutorialObject> passiveTutObject;

    DESCRIBE(UIPlay, Component, onOpenBuildMenu, bag, gemIcon, energyIcon, expIcon, buildIcon, gardenEventIcon, btnAddEnergy, textCurrency,
             textLevel, textExp, textEnergy, textEnergyCountdown, textQuantity, sliderQuantity, sliderExp, sliderEnergy,
             panelEnergyCountDown, canvasGroup, panelBot, notiEnergy, notiInventory, effectObject, Show, Hide, OnClickBuildingIcon,
             OnClickProfile, CheckEffectActive, OnClickAddGem, OnClickAddEnergy, OnClickStorageIcon, OnClickLevel)
};
