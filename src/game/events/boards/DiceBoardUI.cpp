#include "game/events/boards/DiceBoardUI.h"

#include "game/account/avatar/SetAvatar.h"
#include "game/reminders/permission/PushNotificationPermissionRequestController.h"
#include "game/rewards/CardAlbum.h"
#include "game/rewards/ItemProp.h"
#include "game/rewards/RewardPanel.h"
#include "game/shell/scenes/OverlayScene.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/drawing/Screen.h"
#include "runtime/scene/Tweens.h"

REGISTER(DiceBoardUI)

namespace {
constexpr float fadeSeconds = 0.25f, hopSeconds = 0.5f, hopHeight = 0.3f;
constexpr float secondsBeforeMilestone = 1;
}

// --- Opening and closing ---

void DiceBoardUI::Open(const std::string& scene) {
    if (!IsOpen() && !OverlayScene::IsOpen()) *opening = Scenes::Load(scene, Scenes::Mode::Overlay);
}

void DiceBoardUI::OnClickHome() {
    if (!isThrowing) Leave();
}

void DiceBoardUI::Leave() {
    const bool asksForReminders = hasGivenPrize;
    Scenes::Unload(Object().GetScene(), [asksForReminders] {
        OpenCardPacks();
        const auto reminders = PushNotificationPermissionRequestController::Instance();
        if (asksForReminders && reminders) reminders->TryShowFromLiveops();
    });
}

void DiceBoardUI::OnCreated() {
    for (int i = 0; i < LiveopsDiceConfig::TOTAL_STEP; ++i)
        cells.push_back(ring->Find("Cell" + std::to_string(i))->Get<LiveopsDiceStepElement>());
    Screen::onResized->Add(this, &DiceBoardUI::FitCamera);
    Board().onUpdateEnergyPoint.Add(this, &DiceBoardUI::UpdateRollCount);
    Board().onOverrideConfig.Add(this, [this] {
        if (!isThrowing) SetupCells(), Refresh();
    });
    Board().onEndEvent.Add(this, [this] { StartRoutine(LeaveAtEnd()); });
    Board().onDispose.Add(this, &DiceBoardUI::Leave);  // the saved game was replaced
}

void DiceBoardUI::OnEnabled() {
    *current = this;
    FitCamera();
    if (!Board().IsActive()) {  // the event ended while the board was loading
        DelayInvoke([this] { OnClickHome(); });
        return;
    }
    *ItemProp::TargetTransformOverriden = {{"default", buttonHome}};
    std::ranges::copy(RewardTargets(), std::back_inserter(*ItemProp::TargetTransformOverriden));
    blockTouch->SetActive(false);
    SetAvatar::SetAvatarImage(avatar);
    SetupCells();
    PlacePawn();
    clock->CountDownTo(Board().EndTime(), std::int64_t(Board().Duration()) * 60);
    UpdateRollCount();
    Refresh();
}

void DiceBoardUI::OnDisabled() {
    ItemProp::TargetTransformOverriden->clear();
    if (*current == Handle(this)) *current = {};
}

// The ring is always as wide as the UI. A screen narrower than 16:9 shows more above and below it.
void DiceBoardUI::FitCamera() {
    constexpr float halfHeight = 3.6f, aspect = 16.0f / 9;
    const Vector2Int pixels = Screen::Size();
    camera->SetOrthographicSize(halfHeight * std::max(1.0f, aspect * float(pixels.y) / float(pixels.x)));
}

// Waits for the end of the current throw. The event's result is then shown on the island.
Routine DiceBoardUI::LeaveAtEnd() {
    co_await Until([this] { return !isThrowing; });
    CloseOwnPopups();
    OnClickHome();
}

// --- Display ---

void DiceBoardUI::SetupCells() {
    constexpr int middle = LiveopsDiceConfig::TOTAL_STEP / 2;
    for (int i = 0; i < LiveopsDiceConfig::TOTAL_STEP; ++i) {
        const std::size_t color = std::size_t(Board().Config()->StepAt(i).color);
        CellAt(i).SetupData(color < colorSprites.size() ? colorSprites[color] : Sprite(), Board().PrizeAt(i));
        CellAt(i).BobAfter(float(std::abs(middle - i)) / 9);
    }
    CellAt(Board().Data()->currentStep).SetRewardActive(false);
}

void DiceBoardUI::PlacePawn() {
    const SceneObject& cell = CellAt(Board().Data()->currentStep).Object();
    playerController->SetPosition(cell.Position());
    playerController->SetLocalScale(cell.LocalScale());
}

void DiceBoardUI::UpdateRollCount() { rollCount->Show(Board().Throws()); }

// --- A throw ---

void DiceBoardUI::OnClickRoll() {
    if (isThrowing || !Board().IsOpen()) return;
    if (Board().CanRoll()) Throw([this] { return Board().Roll(); });
    else OnLackThrow();
}

void DiceBoardUI::RollNumber(int face) {
    if (!isThrowing) Throw([this, face] { return Board().RollFace(face); });
}

// `isThrowing` is set before the throw is saved, so that the display does not show its prizes yet.
void DiceBoardUI::Throw(const std::function<std::optional<DiceThrow>()>& makeThrow) {
    isThrowing = true;
    const std::optional<DiceThrow> thrown = makeThrow();
    isThrowing = thrown.has_value();
    if (thrown) StartRoutine(Show(*thrown));
}

Routine DiceBoardUI::Show(DiceThrow thrown) {
    canvasGroup->FadeTo(0, fadeSeconds);
    blockTouch->SetActive(true);
    co_await ThrowDie(thrown.face);
    co_await Walk(thrown.from, thrown.face);
    dice->ReturnToOrigin();
    dieShade->SetActive(true);
    canvasGroup->FadeTo(1, fadeSeconds);
    co_await HandOver(thrown.prize);
    CellAt(thrown.from + thrown.face).SetRewardActive(false);
    if (thrown.milestone) {
        if (Board().IsActive()) Refresh();
        co_await Seconds(secondsBeforeMilestone);
        co_await HandOver(thrown.milestone);
    }
    blockTouch->SetActive(false);
    isThrowing = false;
    if (!Board().IsActive()) co_return;
    if (thrown.milestone && Board().IsLadderDone()) SetupCells();  // the cells give no more points
    Refresh();
}

Routine DiceBoardUI::ThrowDie(int face) {
    const auto isLying = std::make_shared<bool>(false);
    dieShade->SetActive(false);
    dice->Roll(face, [isLying] { *isLying = true; });
    co_await Until([isLying] { return *isLying; });
}

Routine DiceBoardUI::Walk(int from, int steps) {
    for (int step = from + 1; step <= from + steps; ++step) {
        CellAt(step - 1).SetRewardActive(true);
        LiveopsDiceStepElement& cell = CellAt(step);
        JumpTo(*playerController, cell.Object().Position(), hopHeight, 1, hopSeconds).Ease(EaseKind::Linear);
        ScaleTo(*playerController, cell.Object().LocalScale(), hopSeconds);
        co_await Seconds(hopSeconds);
        cell.Dip();
        AudioManager::PlaySfx(hopClip);
    }
    landing->Play();
}

Routine DiceBoardUI::HandOver(RewardBatch prize) {
    if (!prize) co_return;
    hasGivenPrize = true;
    RewardPanel::ShowPending(prize);
    co_await Until(&RewardPopupQueue::IsIdle);
}
