#include "minigames/kit/MinigameBoard.h"

#include "game/core/OnlineServices.h"
#include "game/rewards/CardAlbum.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"
#include "game/shell/sounds/AudioManager.h"
#include "minigames/kit/ConfirmEndUI.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/MinigameHelpUI.h"
#include "minigames/kit/RewardUI.h"
#include "minigames/kit/StartAndEndUI.h"
#include "runtime/scene/Tweens.h"

REGISTER(MinigameBoard)

static constexpr int secondsPerCount = 10;

// --- Opening and leaving ---

bool MinigameBoard::IsOpening() {
    if (!*opening) return false;
    return (*opening)->Row().isBesideIsland ? !(*loading)->isDone : !SceneController::Instance().CanLoadScene();
}

bool MinigameBoard::IsOpen(const Edition& edition) {
    return (IsOpening() && opening->Peek() == &edition) || (*current && &(*current)->GetEdition() == &edition);
}

void MinigameBoard::Open(Edition& edition) {
    if (*current || IsOpening() || RunningTutorial::Any() || !SceneController::Instance().CanLoadScene()) return;
    DataController::SaveData(true);
    DataController::CheckSaveData(true);
    *opening = &edition;
    if (edition.Row().isBesideIsland) *loading = Scenes::Load(edition.Row().scene, Scenes::Mode::Overlay);
    else SceneController::Instance().LoadScene(edition.Row().scene);
}

void MinigameBoard::Leave() {
    const bool isOnItsWay = *loading && !(*loading)->isDone;
    if (!*current || isOnItsWay || !SceneController::Instance().CanLoadScene()) return;
    // Leaving after the end settles the run. After a victory, the player has already seen the end popup here.
    if (Edition& left = (*current)->GetEdition(); left.GetPhase() == Edition::Phase::Over) left.OnEndEvent(true, left.IsWon());
    DataController::CheckSaveData(true);
    Service<OnlineServices>::Get().PostData(false);
    if ((*current)->GetEdition().Row().isBesideIsland) *loading = Scenes::Unload((*current)->Object().GetScene(), &OpenCardPacks);
    else SceneController::Instance().LoadScene("MAP_" + std::to_string(int(PlayerPrefController::CurrentMap)));
}

void MinigameBoard::FinishEvent() {
    edition->OnEndEvent(true, true);
    Leave();
}

void MinigameBoard::OnClickClose() {
    if (!IsLeaving()) leaving = StartRoutine(CloseAtRest());
}

Routine MinigameBoard::CloseAtRest() {
    while (!IsAtRest() || UIHolder::Instance()->GetPopupActive() > 0) co_await NextFrame();
    if (AsksBeforeLeaving()) ConfirmEndUI::Instance()->Show(*this);
    else Leave();
}

void MinigameBoard::RebuildAtRest() { StartRoutine(AwaitRebuild()); }

Routine MinigameBoard::AwaitRebuild() {
    if (IsShowing()) co_await Ended(showing);
    Rebuild();
}

bool MinigameBoard::AsksBeforeLeaving() const { return edition->Record().isComplete && !edition->IsWon() && edition->ReadyCount() > 0; }

void MinigameBoard::OnClickTut() { MinigameHelpUI::Instance()->Show(*edition); }

// --- Showing the result of a move ---

Routine MinigameBoard::ShowMilestone(std::vector<RewardAny> rewards, std::function<void()> change) {
    constexpr float flight = 0.5f, grown = 2.8f, untilCovered = 0.3f;
    co_await Until([] { return UIHolder::Instance()->GetPopupActive() == 0; });
    const Vector3 home = chest->Position();
    MoveTo(*chest, Object().Position(), flight).Ease(EaseKind::OutCubic);
    ScaleTo(*chest, grown, flight);
    co_await Seconds(flight);
    Wait untilTaken = RewardUI::Show(*edition, rewards, RewardUI::Layout::Milestone);
    co_await RealSeconds(untilCovered);
    Tween::StopAll(chest.Peek());
    chest->SetLocalScale(1);
    chest->SetPosition(home);
    if (change) change();
    co_await untilTaken;
}

Routine MinigameBoard::ShowVictory(RewardAny finalReward) {
    co_await Until([] { return ItemProp::ActiveItemProps().empty(); });  // the popup would cover the counters to which the icons fly
    co_await RewardUI::Show(*edition, {finalReward}, RewardUI::Layout::FinalReward);
    StartAndEndUI::Instance()->ShowEnd(*edition, StartAndEndUI::SmashEventState::FINISH);
}

// --- While the board is open ---

void MinigameBoard::OnCreated() {
    edition = &Editions::Get(eventName);
    *current = this;
    *opening = {};
    btnHome->SetActive(false);
    AudioManager::PlayMusic(music);
}

void MinigameBoard::OnEnabled() {
    StartRoutine(CountTime());
    StartRoutine(EachSecond());
    for (const auto& text : {textTime, textTimeSale}) text->CountDownTo(edition->Record().endTime, edition->Duration());
}

void MinigameBoard::OnDestroyed() {
    if (*current == Handle(this)) *current = {};
    ItemProp::TargetTransformOverriden->clear();
    ItemProp::propCountOverriden->reset();
}

Routine MinigameBoard::CountTime() {
    while (true) {
        co_await Seconds(secondsPerCount);
        edition->Record().Value(edition->Row().baselines.secondsInGame) += secondsPerCount;
    }
}

Routine MinigameBoard::EachSecond() {
    for (;; co_await RealSeconds(1)) OnSecond();
}

Handle<SceneObject> MinigameBoard::GetBtnHome(float seconds) {
    homeTimer = std::max(homeTimer, seconds);
    btnHome->SetActive(true);
    return btnHome;
}

void MinigameBoard::OnFrame() {
    if (homeTimer <= 0) return;
    homeTimer -= float(Clock::FrameSeconds());
    if (homeTimer <= 0) btnHome->SetActive(false);
}
