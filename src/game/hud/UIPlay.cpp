/*
 * Draws the player's saved values and reacts to changes in them. HandleMessage either sets the
 * counters at once through UpdateText or lets increases count up; the counters then call
 * ShowEnergy, ShowExp and ShowStorage, which fill the texts and sliders. shownLevel and shownNeed
 * describe what is on display and can lag behind the saved level while a level-up is animated. The
 * energy countdown runs in its own routine, and the bottom bar fades separately from the rest.
 */
#include "game/hud/UIPlay.h"

#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/hud/HudBarHider.h"
#include "game/hud/levelup/LevelupInfoUI.h"
#include "game/hud/levelup/LevelupUI.h"
#include "game/inventory/InventoryBadge.h"
#include "game/inventory/InventoryUI.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/settings/profile/ProfilePopup.h"
#include "game/shell/hints/PassiveTutorialObject.h"

REGISTER(UIPlay)

namespace {
constexpr std::string_view notiEnergyKey = "noti_energy", snowKey = "disable_snow_effect";
constexpr int lastLevelWithoutBuilding = 2;
constexpr int warningPercent = 80;
constexpr float bottomFadeSeconds = 0.25f;
constexpr QenMessageType hudMessages[] = {QenMessageType::OnDataChange, QenMessageType::OnReceiveItem, QenMessageType::OnSpawnNewQuest,
                                          QenMessageType::OnLevelUp, QenMessageType::OnDoneLoadMap};

// At least 1, because ShowExp divides by it.
int NeedOf(int level) { return std::max(1, ConfigWrapperLevel::GetLevelData(level)->expNeed); }

std::string Share(int value, int of) { return std::to_string(value) + "/" + std::to_string(of); }
}

Handle<SceneObject> UIPlay::CounterOf(RewardCounter counter) const {
    switch (counter) {
        case RewardCounter::Gem: return gemIcon;
        case RewardCounter::Energy: return energyIcon;
        case RewardCounter::Exp: return expIcon;
        // A hidden icon is no use as a target, so the bag takes its place.
        case RewardCounter::Build: return buildIcon->IsActive() ? buildIcon : bag;
        case RewardCounter::GardenEvent: return gardenEventIcon && gardenEventIcon->IsActive() ? gardenEventIcon : bag;
        case RewardCounter::Table:
            // The table is a building on the map and not part of the HUD. Without one, the bag is
            // returned.
            if (const auto table = MapManager::Instance()->GetBuildingById(Constants::ID::TABLE_ID))
                return &table->CurrentVisual()->Object();
            break;
        case RewardCounter::Bag: break;
    }
    return bag;
}

void UIPlay::OnCreated() {
    Register(this);
    LevelupUI::Instance();
    TimeManager::SubscribeNewDayEvent(this, [this] { OnNewDay(); });
    InventoryBadge::onChanged->Add(this, &UIPlay::ShowNotiInventory);
}

void UIPlay::OnEnabled() {
    StartRoutine(CountDownEnergyRoutine());
    UpdateText();
    // These subscriptions last while the component is enabled, so they are renewed here each time,
    // unlike those made in OnCreated.
    for (const QenMessageType type : hudMessages) MessageManager::SubscribeWhileEnabled(type, this);
    ShowUnlockedButtons();
    ShowBottomUI();
    CheckNotiEnergyActive();
    // Switches the effect off once, when the key has no text yet. The key then records that this
    // has happened, so a later choice by the player is not overwritten.
    if (Preferences::GetText(snowKey).empty()) {
        PlayerPrefController::EffectUI = false;
        Preferences::SetText(snowKey, "disabled");
    }
    CheckEffectActive();
    ShowNotiInventory();
}

void UIPlay::HandleMessage(const Message& message) {
    switch (message.type) {
        case QenMessageType::OnDataChange:
            // A first argument of true means setting the counters without animation. A message
            // with false or without a bool lets them count.
            if (message.Has<bool>(0) && message.Get<bool>(0)) UpdateText();
            else {
                UpdateTextsContinously();
                UpdateStorageContinously();
            }
            break;
        case QenMessageType::OnReceiveItem:
            if (message.Get<std::string>(0).starts_with("pb_")) InventoryBadge::Set(true);
            break;
        case QenMessageType::OnSpawnNewQuest: CheckSpawnPassiveTut(); break;
        case QenMessageType::OnDoneLoadMap: UpdateText(); break;  // the buildings are loaded now and change the limits
        // Of the subscribed messages, this leaves the level-up, which can unlock the build button.
        default: ShowUnlockedButtons();
    }
}

// --- Buttons ---

void UIPlay::ShowUnlockedButtons() {
    // Needs level 3 or higher and something bound to the event, since a tap would otherwise open
    // nothing.
    buildIcon->SetActive(!onOpenBuildMenu.Bindings().empty() && DataWrapperInfo::Level() > lastLevelWithoutBuilding);
    btnAddEnergy->SetActive(bool(Scenes::FindFirst<GemAndEnergyOffers>(true)));
    CheckSpawnPassiveTut();
}

void UIPlay::CheckSpawnPassiveTut() {
    // The handle prevents a second hint, as this is called from several places, among them each
    // showing of the bottom bar.
    if (!passiveTutObject && DataWrapperQuest::GetQuestState(Constants::SpecialID::QUEST_KILN))
        passiveTutObject = PassiveTutorialObject::Spawn(Hint::hudButton, *buildIcon);
}

void UIPlay::ShowInventory() { InventoryUI::Instance()->Show(); }
void UIPlay::OnClickLevel() { LevelupInfoUI::Instance()->Show(); }

void UIPlay::OnClickAddEnergy() {
    // The badge stays off from here until OnNewDay stores "true" again.
    Preferences::SetText(notiEnergyKey, "false");
    CheckNotiEnergyActive();
    Scenes::FindFirst<GemAndEnergyOffers>(true)->OnClickAddEnergy();
}

// --- Counters ---

void UIPlay::UpdateText() {
    // Level and need are set before the counters because drawing the experience reads both.
    shownLevel = DataWrapperInfo::Level();
    shownNeed = NeedOf(shownLevel);
    textLevel->SetText(std::to_string(shownLevel));
    exp.Set(DataWrapperInfo::Exp());
    energy.Set(DataWrapperItem::Energy());
    gems.Set(DataWrapperItem::Gem());
    storage.Set(DataWrapperItem::InventoryCount());
}

void UIPlay::UpdateTextsContinously() {
    const int newEnergy = DataWrapperItem::Energy(), newGems = DataWrapperItem::Gem();
    // Gains count up, while spending shows at once, so the player does not see more than is left.
    if (energy.Shown() < newEnergy) energy.CountTo(newEnergy);
    else energy.Set(newEnergy);
    if (gems.Shown() < newGems) gems.CountTo(newGems);
    else gems.Set(newGems);
    CountExp();
}

// After a level-up, the bar first fills up and then starts again at 0.
void UIPlay::CountExp() {
    const int level = DataWrapperInfo::Level();
    if (level == shownLevel) {
        exp.CountTo(DataWrapperInfo::Exp());
        return;
    }
    // The saved level has already risen, so the bar fills to the need of the level before it. For
    // example, from 80 of 100 at level 4 to level 5 with 10 points, it counts to 100, switches the
    // text to 5 and counts from 0 to 10. A jump over several levels shows a single fill.
    shownNeed = NeedOf(level - 1);
    exp.CountTo(shownNeed).OnEnd([this] {
        // The level is read again because it may have risen further during the animation.
        shownLevel = DataWrapperInfo::Level();
        shownNeed = NeedOf(shownLevel);
        textLevel->SetText(std::to_string(shownLevel));
        exp.Set(0);
        exp.CountTo(DataWrapperInfo::Exp(), 0);
    });
}

void UIPlay::UpdateStorageContinously() {
    const int load = DataWrapperItem::InventoryCount();
    if (storage.Shown() < load) storage.CountTo(load);
    else storage.Set(load);
}

void UIPlay::ShowEnergy(int value) {
    // The lower limit of 1 keeps the division below valid when the maximum is 0.
    const int most = std::max(1, DataWrapperInfo::MaxEnergy());
    textEnergy->SetText(Share(value, most));
    sliderEnergy->SetValue(float(value) / float(most));
}

void UIPlay::ShowExp(int value, int need) {
    const bool isHighest = shownLevel >= ConfigWrapperLevel::GetMaxLevel();
    if (isHighest) textExp->SetKey("level_highest");
    else textExp->SetText(Share(value, need));
    // At the highest level the bar is full whatever the value.
    sliderExp->SetValue(isHighest ? 1 : float(value) / float(need));
}

// The bar and the red number warn the player when the inventory is nearly full.
void UIPlay::ShowStorage(int load) {
    const int most = std::max(1, DataWrapperInfo::MaxInventory());
    // Comparing products avoids rounding: with room for 50, the warning starts at 40, as 4000 >=
    // 4000, and not at 39.
    const bool warns = load * 100 >= warningPercent * most;
    textQuantity->SetText(warns ? "<color=#E83E48>" + std::to_string(load) + "</color>/" + std::to_string(most) : Share(load, most));
    sliderQuantity->Object().SetActive(warns);
    sliderQuantity->SetValue(float(load) / float(most));
}

Routine UIPlay::CountDownEnergyRoutine() {
    while (true) {
        // The loop goes on while energy is full, so the countdown reappears within about a second
        // after energy is spent.
        const bool isWaiting = DataWrapperItem::Energy() < DataWrapperInfo::MaxEnergy();
        panelEnergyCountDown->SetActive(isWaiting);
        if (isWaiting) textEnergyCountdown->SetText(Utils::FormatTimeSecond(DataWrapperInfo::EnergyCoolDown()));
        co_await RealSeconds(1);
    }
}

// --- Showing and hiding ---

void UIPlay::Show() {
    canvasGroup->SetAlpha(1);
    canvasGroup->SetBlocksTouches(true);
}

void UIPlay::Hide() {
    // The object stays active and is merely transparent, so its routine and counters continue. It
    // must also stop blocking touches, or the invisible HUD would catch them.
    canvasGroup->SetAlpha(0);
    canvasGroup->SetBlocksTouches(false);
}

void UIPlay::ShowBottomUI() {
    // Several covering panels can be open at once, and the bar returns with the last of them.
    // HudBarHider calls this while being disabled, which relies on its no longer counting as
    // active by then.
    if (std::ranges::any_of(Scenes::FindAll<HudBarHider>(), &HudBarHider::IsActive)) return;
    FadeBottom(true);
    CheckSpawnPassiveTut();
}

void UIPlay::HideBottomUI() { FadeBottom(false); }

void UIPlay::FadeBottom(bool isShown) {
    // Stops the previous fade first, as two opposite fades would both change the same alpha.
    bottomFade.Stop();
    bottomFade = panelBot->FadeTo(isShown ? 1 : 0, bottomFadeSeconds);
    // Touches switch at once and do not wait for the fade to finish.
    panelBot->SetBlocksTouches(isShown);
}

// --- Badges ---

void UIPlay::OnNewDay() {
    // The state is stored as text in the preferences, so an unanswered badge is still there after
    // a restart.
    Preferences::SetText(notiEnergyKey, "true");
    CheckNotiEnergyActive();
}

void UIPlay::CheckNotiEnergyActive() { notiEnergy->SetActive(Preferences::GetText(notiEnergyKey) == "true"); }

void UIPlay::ShowNotiInventory() { notiInventory->SetActive(InventoryBadge::IsOn()); }

void UIPlay::OnClickProfile() { ProfilePopup::Instance()->Show(); }

void UIPlay::CheckEffectActive() {
    // The effect object is optional; a scene without one skips this.
    if (effectObject) effectObject->SetActive(PlayerPrefController::EffectUI);
}
