/*
 * Runs the collect-and-wait cycle of a building on one saved value, `timeStampCollect`. The
 * remaining time is computed from that stamp and the cooldown of the current level, so a wait goes
 * on while the game is closed. Collect writes the stamp, CountDown starts a routine that polls the
 * time and then calls the owner's callback, and FinishNow ends the wait by setting the stamp back
 * to 0. Init must come first, because all saved and catalogue data is looked up with the id of
 * `building`.
 */
#include "game/objects/yielding/BuildingReward.h"

#include "game/core/MessageManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(BuildingReward)

void BuildingReward::Init(BuildingObject& newBuilding) {
    building = &newBuilding;
    // Ends the countdown of the previous state, which could otherwise still report its end after
    // the building has changed.
    StopAllRoutines();
    Object().SetPosition(building->GetUpperSpriteBound());
    buttonCollect->SetActive(false);
    countDownPanel->Object().SetActive(false);
}

CountObject BuildingReward::Gift() const { return DataWrapperBuilding::GetCurrentBuildingData(building->ID())->reward; }
bool BuildingReward::WasEverCollected() const { return DataWrapperBuilding::GetBuildingState(building->ID())->timeStampCollect != 0; }

// With a stamp of 1000 and a cooldown of 300, 180 seconds are left at time 1120. The result is 0
// at 1300 and negative after that, so callers test for `> 0`.
std::int64_t BuildingReward::SecondsLeft() const {
    const std::string& id = building->ID();
    return TimeManager::ClampToNow(DataWrapperBuilding::GetBuildingState(id)->timeStampCollect) +
           DataWrapperBuilding::GetCurrentBuildingData(id)->cooldownTime - TimeManager::UnixTimeNow();
}

void BuildingReward::ShowButton() {
    // A hide that Collect has scheduled may still be pending and would remove the bubble that is
    // shown now.
    CancelInvoke("HideButton");
    SpriteController::ShowIcon(icon, Gift().id);
    textAmount->SetText("+" + std::to_string(Gift().count));
    buttonCollect->SetActive(true);
}

void BuildingReward::Collect(const Message& harvested) {
    constexpr double secondTap = 0.1;  // seconds; the button stays that long, so that a double tap does not reach what lies behind it
    DataWrapperBuilding::GetBuildingState(building->ID())->timeStampCollect = TimeManager::UnixTimeNow();
    ++DataWrapperQuest::GetAchievement(AchievementType::MiningResource, harvested.Get<std::string>(0))->count;
    Rewards::Grant({{Gift()}, building->ID()}, Object());
    MessageManager::SendMessage(harvested);
    // Saved only after the stamp, the counter and the grant, so that one save covers the whole
    // harvest.
    DataController::SaveData(true);
    AudioManager::PlaySfx(collectClip);
    InvokeUnique("HideButton", secondTap, [this] { buttonCollect->SetActive(false); });
}

// --- Countdown ---

void BuildingReward::CountDown(std::function<void()> onOver) {
    // An older routine would run beside the new one, and the first to end would take the new
    // callback.
    StopAllRoutines();
    onCountDownOver = std::move(onOver);
    StartRoutine(CountDownCollect());
}

Routine BuildingReward::CountDownCollect() {
    countDownPanel->Object().SetActive(!autoHideCooldownPanel);
    while (IsCountingDown()) {
        // Tested in each round, because ShowClockForAMoment can switch the panel on and off during
        // the wait.
        if (countDownPanel->IsActive()) countDownPanel->Show(SecondsLeft());
        co_await RealSeconds(1);
    }
    EndCountDown();
}

void BuildingReward::EndCountDown() {
    countDownPanel->Object().SetActive(false);
    // The member is emptied before the call, so the callback runs once and may itself start a new
    // countdown with a new callback.
    if (const auto over = std::exchange(onCountDownOver, nullptr)) over();
}

void BuildingReward::ShowClockForAMoment() {
    constexpr float seconds = 3;
    // A second tap neither restarts the sound nor schedules another hide.
    if (countDownPanel->IsActive()) return;
    countDownPanel->Object().SetActive(true);
    countDownPanel->Show(SecondsLeft());
    AudioManager::PlaySfx(waitingClip, true, seconds);
    DelayInvoke([this] { countDownPanel->Object().SetActive(false); }, seconds);
}

bool BuildingReward::PayToFinish(void (*offer)()) const {
    return IsCountingDown() && Countdown::PayToFinish(SecondsLeft(), building->ID(), offer);
}

void BuildingReward::FinishNow() {
    // This also makes WasEverCollected return false again.
    DataWrapperBuilding::GetBuildingState(building->ID())->timeStampCollect = 0;
    DataController::SaveData(true);
    // EndCountDown is called directly below, so the bubble does not wait for the routine's next
    // one-second check.
    StopAllRoutines();
    if (waitingClip) AudioManager::StopSfx(waitingClip);
    AudioManager::PlaySfx(finishGemClip);
    EndCountDown();
}
