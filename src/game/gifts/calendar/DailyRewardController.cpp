/*
 * Ties the calendar's rules to the game. The icon appears either when the component is enabled at
 * home or when the quest's completion message starts the calendar; both ways lead to ShowButton,
 * which starts WatchLifetime. A claim comes back here as OnEarnDailyReward, and Grant hands out
 * the gift. The calendar ends through HideButton, called by WatchLifetime when the time is up or
 * by Grant after the seventh claim.
 */
#include "game/gifts/calendar/DailyRewardController.h"

#include "game/core/MessageManager.h"
#include "game/farm/animals/Animal.h"
#include "game/gifts/calendar/DailyRewardCalendar.h"
#include "game/gifts/calendar/DailyRewardPanel.h"
#include "game/island/MapManager.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/ItemProp.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/UIHolder.h"
#include "runtime/base/Log.h"

REGISTER(DailyRewardController)

namespace {
using Calendar = DailyRewardCalendar;

// The calendar's state is in the preferences, which stay as they are when a tutorial starts again. So the gift must stay, too.
Reward RewardOf(const CountObject& gift) { return {.items = {gift}, .source = "daily_reward", .isFromOutside = true}; }
}

void DailyRewardController::OnCreated() {
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    MessageManager::AddSubscriber(QenMessageType::OnEarnDailyReward, this);
    TimeManager::SubscribeNewDayEvent(this, [this] { OnNewDay(); });
}

void DailyRewardController::OnEnabled() {
    btnDailyReward->Object().SetActive(false);
    if (DataWrapperInfo::IsAtHome()) CheckShowBtn();
}

void DailyRewardController::CheckShowBtn() {
    Calendar::ResumeIfEndedEarly();
    if (Calendar::HasEnded() || !DataWrapperQuest::IsQuestCompleted(Calendar::Data().questID)) return;
    // Starts the calendar here if its quest is complete but the quest's message has not started
    // it.
    if (!Calendar::IsRunning()) Calendar::Start();
    Calendar::CountNewDate();
    if (Calendar::CountDue() > 0) StartRoutine(ShowCalendarSoon());  // a new day may have started before the player came back
    ShowButton();
}

void DailyRewardController::ShowButton() {
    btnDailyReward->Object().SetActive(true);
    ShowBadge();
    // ShowButton can run again while an earlier watch is alive, and two watches would both end the
    // calendar.
    StopRoutine(lifetime);
    lifetime = StartRoutine(WatchLifetime());
}

void DailyRewardController::ShowBadge() { btnDailyReward->ShowBadge(Calendar::CountDue()); }

void DailyRewardController::OnNewDay() {
    if (Calendar::CountNewDate()) LogInfo("newday");
    ShowBadge();
}

Routine DailyRewardController::ShowCalendarSoon() {
    co_await RealSeconds(1);
    co_await Until([] { return bool(UIHolder::Instance()); });
    DailyRewardPanel::Show();
}

Routine DailyRewardController::WatchLifetime() {
    // The body runs once even if the time ran out while the game was closed. The remaining gifts
    // are then still shown and claimed before the calendar ends.
    do {
        btnDailyReward->CountDownTo(TimeManager::UnixTimeNow() + Calendar::SecondsLeft());
        co_await RealSeconds(1);
    } while (Calendar::SecondsLeft() > 0);
    if (Calendar::CountDue() > 0) {
        DailyRewardPanel::Show();
        co_await Until(&DailyRewardPanel::IsShowing);  // it may have to wait in the popup queue
        co_await RealSeconds(3);
    }
    HideButton();
}

void DailyRewardController::HideButton() {
    StopRoutine(lifetime);
    // Must come before End, because no gift is due once the calendar has ended.
    Calendar::ClaimAllDue();
    Calendar::End();
    btnDailyReward->Object().SetActive(false);
}

void DailyRewardController::OnClickBtnDailyReward() {
    DailyRewardPanel::Show();
    ShowBadge();
}

void DailyRewardController::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnEarnDailyReward) return Grant(message.Get<int>(0));
    if (Calendar::HasEnded() || Calendar::IsRunning() || message.Get<std::string>(0) != Calendar::Data().questID) return;
    Calendar::Start();
    DailyRewardPanel::Show();
    ShowButton();
}

void DailyRewardController::Grant(int day) {
    const std::vector<CountObject> gifts = Calendar::Data().config;
    if (day == Calendar::dayOfTheDog) {
        DataWrapperReward::AddToTutorialSnapshot(RewardOf({std::string(Calendar::dogId), 1}));
        // The dog is added and saved before PlaceDog looks for room, so the player owns it even if
        // the placement is cancelled.
        DataWrapperItem::AddItem(Calendar::dogId, 1);
        DataController::SaveData(true);
        if (DailyRewardPanel::HasInstance()) DailyRewardPanel::Instance()->AutoClose();
        if (DataWrapperInfo::IsAtHome()) PlaceDog();
    } else if (std::size_t(day) < gifts.size()) {
        Rewards::Give(RewardOf(gifts[std::size_t(day)]));
    }
    if (const auto log = FirebaseServiceController::Instance()) log->LogDailyReward(day);
    ShowBadge();
    // The count already includes this gift, because GiveIfDue raises it before sending the
    // message.
    if (Calendar::CountClaimed() >= Calendar::days) HideButton();
}

// Places the dog on the island. If there is no room for it, it stays in the build menu.
void DailyRewardController::PlaceDog() {
    // Starts a placement and then answers it in the player's stead: Yes confirms it if the area is
    // free and the zone is unlocked and buildable, otherwise No cancels it.
    const auto dog = MoveableObject::StartPlacing(Calendar::dogId, BuildingManager::GetGridObjectParent<Animal>(), {.lookAbove = 0});
    const Vector2Int cell = dog->CurrentCellPos();
    const MapManager& island = *MapManager::Instance();
    if (GridBuildSystem::Instance()->CanTakeArea(dog->Area()) && island.IsZoneUnlock(cell) && island.IsZoneBuildable(cell))
        return MoveObjectUI::Instance()->Yes();
    ItemProp::Spawn({{Calendar::dogId, 1}}, ItemProp::OnScreen(dog->Object()), true);
    MoveObjectUI::Instance()->No();
}
