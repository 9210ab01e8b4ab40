#include "game/liveops/milestones/LiveopsExploreUI.h"

#include "game/rewards/RewardPanel.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(TreasureElement)
REGISTER(LiveopsExploreUI)
REGISTER(LiveopsExploreIconController)

namespace {
LiveopsExploreController& Exploration() { return LiveopsExploreController::Instance(); }

// Returns how much of the path to the next cross the player's points allow, from 0 to 1.
float PartOfTheWay(const MilestoneConfig& next) {
    return std::min(float(Exploration().Data()->currentPoint) / float(std::max(next.point, 1)), 1.0f);
}
}

void TreasureElement::Setup(int number, std::function<void(int)> onTap) {
    index = number;
    onClick = std::move(onTap);
}

void TreasureElement::UpdateInfo(const std::string& finish, bool isOpen) {
    imageChest->SetSprite("Events/chest_" + finish + (isOpen ? "_open" : ""));
    tick->SetActive(isOpen);
}

// --- The map ---

void LiveopsExploreUI::Initialize() {
    for (SceneObject* cross : trail->Children())
        if (const auto marker = cross->Get<LiveopsExploreProgressElement>()) {
            marker->PreviousMilestone = &trail->Child(std::size_t(cross->ChildIndex()) - 1);
            progressElements.push_back(marker);
        }
    for (SceneObject* chest : chests->Children()) {
        treasures.push_back(chest->Get<TreasureElement>());
        treasures.back()->Setup(chest->ChildIndex(), [this](int index) { ShowReward(index); });
    }
}

void LiveopsExploreUI::OnEnabled() {
    EventPopup::OnEnabled();
    AudioManager::SetSfxVolume(0);  // mutes the island's looping sounds
    AudioManager::PlaySfx(bgClip, true);
}

void LiveopsExploreUI::OnDisabled() {
    EventPopup::OnDisabled();
    AudioManager::StopSfx(bgClip);
    AudioManager::SetSfxVolume(AudioManager::SFX() ? 1.0f : 0.0f);
}

Handle<Popup> LiveopsExploreUI::Show() {
    if (!Exploration().CurrentMilestone()) return {};
    Open();
    popupGiftInfo->Object().SetActive(false);
    CountDown(Exploration());
    UpdateChests();
    PlaceToken();
    ShowProgress(0);
    StopAllRoutines();
    StartRoutine(MovePlayer());
    return this;
}

void LiveopsExploreUI::PlaceToken() {
    const MilestoneEventData& data = *Exploration().Data();
    for (int i = 0; i < int(progressElements.size()); ++i)
        Marker(i).SetPercentage(i < data.currentMilestone ? 1 : i == data.currentMilestone ? data.previousPosition : 0);
    if (data.currentMilestone < int(progressElements.size()))
        player->SetLocalPosition(PlaceOnMap(Marker(data.currentMilestone).GetDotByPercentage(data.previousPosition)));
}

// Adds up the local positions, so that the result does not depend on the popup's scale while it opens.
Vector3 LiveopsExploreUI::PlaceOnMap(const SceneObject& dot) const {
    Vector3 place;
    for (const SceneObject* at = &dot; at != player->Parent(); at = at->Parent()) place = place + at->LocalPosition();
    return place;
}

// After the last claim there is no current milestone, and all chests are open.
void LiveopsExploreUI::UpdateChests() {
    const auto& ladder = Exploration().Config()->milestones;
    const int claimed = Exploration().CurrentMilestone() ? Exploration().Data()->currentMilestone : int(treasures.size());
    for (int i = 0; i < int(treasures.size()); ++i) {
        const bool isSpecial = std::size_t(i) < ladder.size() && ladder[std::size_t(i)].isSpecial;
        treasures[std::size_t(i)]->UpdateInfo(i + 1 == int(treasures.size()) ? "last" : isSpecial ? "special" : "normal", i < claimed);
    }
}

void LiveopsExploreUI::ShowProgress(float seconds) {
    const MilestoneConfig* next = Exploration().CurrentMilestone();
    if (!next) return;
    progress->MoveTo(Exploration().Data()->currentPoint, next->point, seconds);
    textMilestone->SetText(std::to_string(Exploration().Data()->currentMilestone + 1));
}

void LiveopsExploreUI::ShowReward(int index) {
    const auto& ladder = Exploration().Config()->milestones;
    if (!Exploration().IsActive() || index < Exploration().Data()->currentMilestone || std::size_t(index) >= ladder.size()) return;
    popupGiftInfo->ShowAt(treasures[std::size_t(index)]->Object(),
                          LiveopsUtils::PreviewOf(MilestoneEvent::PrizesOf(ladder[std::size_t(index)])));
}

// --- The walk ---

Routine LiveopsExploreUI::MovePlayer() {
    co_await RealSeconds(0.5);
    mapScroll->BringToMiddle(*player, 0.5f);
    if (RunningTutorial::Any()) {
        // The tutorial ends by showing the content of the last chest, which the next tap closes.
        co_await Until([this] { return !RunningTutorial::Any() && !popupGiftInfo->Object().IsActiveSelf(); });
        mapScroll->BringToMiddle(*player, 0.5f);
    }
    while (const MilestoneConfig* next = Exploration().CurrentMilestone()) {
        const MilestoneEventData data = *Exploration().Data();
        const float target = PartOfTheWay(*next);
        const bool hasArrived = data.previousPosition >= target && !Exploration().CanClaim();
        if (hasArrived || data.currentMilestone >= int(progressElements.size())) break;
        const std::vector<SceneObject*> way = Marker(data.currentMilestone).GetDotsByPercentage(data.previousPosition, target);
        ShowProgress(way.size() > 1 ? SecondsBetween(PlaceOnMap(*way.front()), PlaceOnMap(*way.back())) : 0.5f);
        co_await WalkAlong(way);
        if (!Exploration().CurrentMilestone()) co_return;  // the event ended during the walk
        // The configuration may have been replaced during the walk, too. The token then moves to where the points
        // reach with the new prices.
        Exploration().SetWalked(std::min(target, PartOfTheWay(*Exploration().CurrentMilestone())));
        PlaceToken();
        if (target < 1 || !Exploration().CanClaim()) continue;

        const RewardBatch prize = Exploration().LevelUpMilestone();
        UpdateChests();
        if (!Exploration().IsActive()) AskForNotificationsOnClose();  // the last chest ends the event
        AudioManager::PlaySfx(rewardClip);
        RewardPanel::ShowPending(prize);
        co_await Until(&RewardPopupQueue::IsIdle);
        co_await RealSeconds(0.5);
        ShowProgress(0);
    }
}

float LiveopsExploreUI::SecondsBetween(Vector3 from, Vector3 to) const { return std::hypot(to.x - from.x, to.y - from.y) / moveSpeed; }

Routine LiveopsExploreUI::WalkAlong(std::vector<SceneObject*> way) {
    for (std::size_t i = 1; i < way.size(); ++i) {
        const Vector3 to = PlaceOnMap(*way[i]);
        const float seconds = SecondsBetween(player->LocalPosition(), to);
        const Tween step = MoveLocalTo(*player, to, seconds).Ease(EaseKind::Linear);
        mapScroll->BringToMiddle(*way[i], seconds).Ease(EaseKind::Linear);
        while (step.IsRunning()) co_await NextFrame();
        if (const auto dot = way[i]->Get<Image>(); dot && !way[i]->Get<LiveopsExploreProgressElement>())
            dot->SetSprite("Events/trail_dot_walked");
    }
}

void LiveopsExploreUI::ScrollToLast() {
    Tween::Delayed(this, 0.5f, [this] { mapScroll->BringToStart(treasures.back()->Object(), 2); });
}

void LiveopsExploreUI::ShowLastReward() { treasures.back()->OnClick(); }

void LiveopsExploreIconController::PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) {
    const bool isOpen = LiveopsExploreUI::IsShowing();
    if (action == "ScrollLiveopsExploreToLast" && isOpen) LiveopsExploreUI::Instance()->ScrollToLast();
    else if (action == "ShowLiveopsExploreLastReward" && isOpen) LiveopsExploreUI::Instance()->ShowLastReward();
    else MilestoneIcon::PerformTutorialAction(action, std::move(pointAt));
}
