#include "game/quests/side/SideQuestPanel.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/travel/MapUIPopup.h"
#include "game/travel/Travel.h"
#include "runtime/animation/Puppet.h"
#include "runtime/scene/Tweens.h"

REGISTER(SideQuestPanel)

namespace {
constexpr QenMessageType panelMessages[] = {QenMessageType::OnBuyIAP, QenMessageType::OnProgressSideQuest,
                                            QenMessageType::OnRewardProgressSideQuest};
}

Handle<SideQuestPanel> SideQuestPanel::Spawn() { return Create(StaticType()).Get<SideQuestPanel>(); }
bool SideQuestPanel::IsOnItsIsland() const { return PlayerPrefController::CurrentMap == mapId; }
std::string SideQuestPanel::IslandName() const { return GameUtils::GetTranslateText("name_island_" + std::to_string(mapId)); }

void SideQuestPanel::Initialize(int islandId) {
    mapId = islandId;
    run = SideQuestRun(mapId);
    btnBuyPack->SetupPack(run.data->premiumPackName);
    const std::string pictures = "sq_" + std::to_string(mapId);
    SpriteController::ShowIcon(iconPack, pictures + "_pack");
    SpriteController::ShowIcon(iconTutorial, pictures + "_progress");
    if (!run.data->quests.empty()) SpriteController::ShowIcon(iconProgressReward, SideQuestRun::PointsOf(run.data->quests.front()).id);
    for (const QuestData& quest : run.data->quests) {
        elements.push_back(Instantiate(elementTemplate, itemsQuest->Content().Peek())->Get<SideQuestElement>());
        elements.back()->InitData(
            run, quest, [this](SideQuestElement& row) { OnCompleteQuest(row); }, [this](const std::string& id) { Find(id); });
    }
    for (int i = 0; i < run.MilestoneCount(); ++i) {
        rewardElements.push_back(Instantiate(rewardButtonTemplate, itemsReward->Content().Peek())->Get<SideQuestRewardButton>());
        rewardElements.back()->InitData(run, i, [this](SideQuestRewardButton& button, bool isPremium) { OnShowInfo(button, isPremium); });
    }
    tabs->onChanged.Add(this, &SideQuestPanel::OnTabChanged);
}

void SideQuestPanel::Show(const std::string& onlyIsland) {
    if (run.state->completed || (!onlyIsland.empty() && onlyIsland != std::to_string(mapId))) return;
    StopAllRoutines();
    OnCloseTutorial();
    popupInfo->Object().SetActive(false);
    Open();
    AudioManager::PlaySfx(appearClip);
    OnClickTab(questTab);
    btnGo->Object().SetActive(!IsOnItsIsland());
    textName->SetText(IslandName());
    textPackDes->SetKey("text_pack_des", {IslandName()});
    for (const auto& row : elements) row->Init();
    ShowPass();
    ShowMilestone();
    CheckNotiTaskActive();
    CheckNotiRewardActive();
    CheckShowPassiveTut();
    DelayInvoke(
        [this] {
            if (run.HasQuestToClaim()) itemsQuest->BringToStart(itemsQuest->Content()->Child(0), 0.5f);
        },
        0.3);
    textCountDown->CountDownTo(run.EndTime(), run.LifeTime());
    StartRoutine(UpdateProgressSlider());
}

void SideQuestPanel::ShowPass() {
    btnBuyPack->Object().SetActive(!run.HasPremium());
    panelActivated->SetActive(run.HasPremium());
    for (const auto& button : rewardElements) button->SetLock(!run.HasPremium());
}

void SideQuestPanel::ShowMilestone() {
    sliderProgress->Show(run.state->progress, run.PointsNeeded());
    textMilestone->SetText(std::to_string(run.CurrentMilestoneClamped() + 1));
}

void SideQuestPanel::CheckShowPassiveTut() {
    if (hasClaimedOnce || passiveTutObject || elements.empty()) return;
    const auto first = itemsQuest->Content()->Child(0).Get<SideQuestElement>();
    if (!run.CanClaim(first->Data)) return;
    passiveTutObject = Instantiate(hintTemplate, &Object())->Get<PassiveTutorialObject>();
    passiveTutObject->Init({}, {1, 1}, &first->ClaimButton());
}

void SideQuestPanel::OnEnabled() {
    Popup::OnEnabled();
    for (const QenMessageType type : panelMessages) MessageManager::SubscribeWhileEnabled(type, this);
}

void SideQuestPanel::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnProgressSideQuest) CheckNotiTaskActive();
    else if (message.type == QenMessageType::OnRewardProgressSideQuest) {
        CheckNotiRewardActive();
        if (hasClaimedOnce && passiveTutObject) passiveTutObject->Remove();
    } else if (message.Get<std::string>(0) == run.data->premiumPackName) {
        DelayInvoke([this] { ShowPass(); });  // the items of the pass first fly from its button
        notiReward->SetActive(true);
    }
}

// --- Points ---

void SideQuestPanel::OnCompleteQuest(SideQuestElement& row) {
    const CountObject& points = SideQuestRun::PointsOf(row.Data);
    run.state->currentPoint += points.count;
    ItemProp::SpawnTo(iconProgressReward->Object(), points, ItemProp::OnScreen(row.RewardIcon()), true);
    AudioManager::PlaySfx(claimClip);
    CheckNotiTaskActive();
    DataController::SaveData(true);
}

Routine SideQuestPanel::UpdateProgressSlider() {
    while (!run.IsTrackFull()) {
        co_await Until([this] { return run.state->currentPoint > 0 && !run.state->completed; });
        const int needed = run.PointsNeeded();
        const bool isCompleted = run.FillMilestone();
        DataController::SaveData(true);
        sliderProgress->MoveTo(isCompleted ? needed : run.state->progress, needed, 1);
        if (isCompleted) {
            MessageManager::SendMessage({QenMessageType::OnRewardProgressSideQuest});
            for (const auto& button : rewardElements) button->Init();
        }
        co_await RealSeconds(1);
        if (!isCompleted) continue;
        AudioManager::PlaySfx(milestoneClip);
        PunchScale(*textMilestone->Object().Parent(), {0.3f, 0.3f}, 0.4f);
        textMilestone->SetText(std::to_string(run.CurrentMilestoneClamped() + 1));
        sliderProgress->MoveTo(run.state->progress, run.PointsNeeded(), 0.5f);
        co_await RealSeconds(0.5);
    }
}

// --- Milestones ---

void SideQuestPanel::OnTabChanged() {
    if (tabs->CurrentIndex() == rewardTab && IsActive()) StartRoutine(ScrollToNewest());
}

// Scrolls to the first milestone that still has a reward for the player.
Routine SideQuestPanel::ScrollToNewest() {
    constexpr Pace pace = Speed{1000};
    co_await Seconds(0.25);
    const auto isEmptied = [this](int i) { return run.IsReceived(i, false) && (run.IsReceived(i, true) || !run.HasPremium()); };
    int newest = 0;
    while (newest <= run.CurrentMilestoneClamped() && isEmptied(newest)) ++newest;
    const SceneObject& shown = rewardElements[newest > run.CurrentMilestoneClamped() ? 0 : std::size_t(newest)]->Object();
    const float way = std::abs(shown.LocalPosition().x + shown.LocalRect().x + itemsReward->Content()->GetRect().position.x);
    itemsReward->BringToStart(shown, pace.SecondsFor(way));
}

void SideQuestPanel::OnShowInfo(SideQuestRewardButton& button, bool isPremium) {
    const SideQuestRewardData& reward = run.RewardOf(button.Index(), isPremium);
    if (isPremium && !run.HasPremium()) textInfo->SetKey("unlock_premium");
    else if (reward.hasDescription) textInfo->SetKey("des_" + reward.id);
    else textInfo->SetKey("unlock_at_point", {std::to_string(run.data->milestones[std::size_t(button.Index())].point)});
    popupInfo->ShowAt(button.Card(isPremium));
    SceneObject& bubble = popupInfo->Object();
    Tween::StopAll(&bubble);
    bubble.SetLocalScale(0);
    ScaleTo(bubble, 1, 0.3f).Ease(EaseKind::Appear);
}

// --- Leaving the panel ---

void SideQuestPanel::Find(const std::string& id) {
    OnClickClose();
    if (IsOnItsIsland()) return FindSource(id == Constants::ID::ENERGY_ID ? "r_energy" : id);  // this quest asks the player to spend energy
    MapUIPopup::Instance()->PointToIsland(mapId);
    Notify::Instance()->Show(GameUtils::GetTranslateText("Go") + " " + IslandName() + " " + GameUtils::GetTranslateText("to complete"), 3);
}

void SideQuestPanel::OnClickGo() {
    if (Travel::GoToMap(mapId)) btnGo->SetInteractable(false);
}

void SideQuestPanel::OnClickTutorial() {
    popupTutorial->SetActive(true);
    bg->SetActive(false);
    popupTutorial->GetInChildren<Puppet>()->Play("lvl1");
}

void SideQuestPanel::OnCloseTutorial() {
    popupTutorial->SetActive(false);
    bg->SetActive(true);
}

void SideQuestPanel::OnClickClose() {
    if (!IsOpen()) return;
    AudioManager::PlaySfx(disappearClip);
    RunTweenClosePopup();
}
