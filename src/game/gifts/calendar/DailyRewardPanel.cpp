/*
 * Shows the calendar's days and keeps them current while open. Show puts it into the popup queue;
 * InitPanel then opens it and starts CountDown, which redraws the elements, the timer and the
 * closing text every second. Claims come back as messages, and HandleMessage animates the matching
 * day. The preview of the dog shrinks the popup without closing it, and LeavePreview removes the
 * dog and restores the background.
 */
#include "game/gifts/calendar/DailyRewardPanel.h"

#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/farm/animals/Animal.h"
#include "game/gifts/calendar/DailyRewardCalendar.h"
#include "game/island/CameraController.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/PlaceObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(DailyRewardPanel)

void DailyRewardPanel::Show() {
    static constexpr std::string_view name = "show_daily_reward_panel";
    QueueShowManager& queue = *QueueShowManager::Instance();
    // The icon, an arrival at home and the end of the calendar can all ask for the panel; one
    // request in the queue is enough.
    if (queue.Exists([](const QueueCommand& command) { return command.name == name; })) return;
    queue.Show(name, [] { Instance()->InitPanel(); }, IsPopupInative);
}

void DailyRewardPanel::Initialize() {
    const std::vector<CountObject> gifts = DailyRewardCalendar::Data().config;
    // Stops at the shorter list, because the number of gifts comes from the remote config.
    for (std::size_t day = 0; day < std::min(gifts.size(), elements.size()); ++day) elements[day]->InitData(gifts[day]);
    MessageManager::AddSubscriber(QenMessageType::OnEarnDailyReward, this);
}

void DailyRewardPanel::InitPanel() {
    Open();
    // Ends the CountDown of an earlier opening, or two loops would run at once.
    StopAllRoutines();
    StartRoutine(CountDown());
    DelayInvoke([this] { CheckPassiveTut(); }, 3);
    AudioManager::PlaySfx(appearClip);
}

// Updates all days, too, because a new day may start while the calendar is open.
Routine DailyRewardPanel::CountDown() {
    while (true) {
        const std::int64_t left = DailyRewardCalendar::SecondsLeft();
        countDownText->Object().Parent()->SetActive(left > 0);
        countDownText->SetText(Utils::FormatTimeDay(left));
        for (const auto& element : elements) element->Init();
        textClose->SetKey(DailyRewardCalendar::CountDue() > 0           ? "calendar_collect"
                          : DailyRewardCalendar::IsThereAGiftTomorrow() ? "calendar_until_tomorrow"
                                                                        : "ok");
        co_await RealSeconds(1);
    }
}

void DailyRewardPanel::CheckPassiveTut() {
    if (!passiveTutObject && !BuildingManager::Instance()->IsMovingState())
        passiveTutObject = PassiveTutorialObject::Spawn(Hint::closeCalendar, *btnClose);
}

void DailyRewardPanel::HandleMessage(const Message& message) {
    // The subscription outlasts the popup's closing, so gifts can be claimed while it is not on
    // screen.
    if (!IsActive()) return;
    elements.at(std::size_t(message.Get<int>(0)))->ShowClaim();
    InvokeUnique("ring", 0, [this] { AudioManager::PlaySfx(claimClip); });  // only once if several gifts are claimed
}

void DailyRewardPanel::OnClickClose() {
    // Claims while the popup is still active, because HandleMessage ignores claims after it has
    // closed.
    DailyRewardCalendar::ClaimAllDue();
    RunTweenClosePopup();
    if (!DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::closeCalendar))
        DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::closeCalendar);
}

void DailyRewardPanel::OnPause(bool paused) {
    // Claiming now does not depend on the three-second wait in
    // DailyRewardController::WatchLifetime, which may not finish if the player leaves.
    if (paused && IsActive() && DailyRewardCalendar::SecondsLeft() == 0) DailyRewardCalendar::ClaimAllDue();
}

void DailyRewardPanel::DeleteKey() { DailyRewardCalendar::ForgetClaims(); }

void DailyRewardPanel::OnClickInfo() { StartRoutine(ShowPreview()); }

Routine DailyRewardPanel::ShowPreview() {
    constexpr Vector2Int meadow{-18, -27};
    constexpr float shrinking = 0.3f;
    // A tween still running on the popup would compete with the shrinking.
    Tween::StopAll(popup.Peek());
    ScaleTo(*popup, 0, shrinking).Ease(EaseKind::InBack);
    co_await Seconds(shrinking);
    showInfo->SetActive(true);
    background->SetActive(false);
    // The dog from an earlier call is still there, so no second one is placed.
    if (dogSpawn) co_return;
    dogSpawn =
        PlaceObject(DailyRewardCalendar::dogId, GridBuildSystem::CellToWorld(meadow), BuildingManager::GetGridObjectParent<Animal>());
    Animal& dog = *dogSpawn->Get<Animal>();
    Vector2Int cell = meadow;
    IsometricPathFinding::Instance()->FindEmptyPosition(meadow, dog.Area().size, 10, cell);
    dog.Visit(cell);
    CameraController::Instance()->MoveTo(dog.WorldPos() + Vector3{1, 1}, 1);
}

void DailyRewardPanel::LeavePreview() {
    // Also runs when no preview was open or the objects are already gone, hence the checks.
    if (dogSpawn) Destroy(dogSpawn);
    if (background) background->SetActive(true);
    if (showInfo) showInfo->SetActive(false);
}

void DailyRewardPanel::OnClickBack() {
    LeavePreview();
    ScaleTo(*popup, 1, 0.3f).Ease(EaseKind::Appear);
}
