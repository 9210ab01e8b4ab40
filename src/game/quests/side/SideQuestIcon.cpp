#include "game/quests/side/SideQuestIcon.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/quests/side/SideQuestRewardPanel.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/story/DialogController.h"
#include "runtime/base/Text.h"
#include "runtime/scene/Scene.h"

REGISTER(SideQuestIcon)

static constexpr std::string_view passNewsId = "show_side_quest_buy_iap";

bool SideQuestIcon::IsOnItsIsland() const { return DataWrapperInfo::CurrentMap().id == mapId; }
std::string SideQuestIcon::LastOfferKey() const { return "auto_show_sideQuest_" + std::to_string(mapId) + "_timeStamp"; }

void SideQuestIcon::OnFirstFrame() {
    run = SideQuestRun(mapId);
    if (run) run.ResumeIfEndedEarly();
    if (!run || run.state->completed) return Hide();
    SpriteController::ShowIcon(icon, "sq_" + std::to_string(mapId) + "_icon");
    if (IsOnItsIsland()) Object().MoveToFirst();
    if (run.IsRunning()) Begin();
    CheckNotiActive();
    CountDown();
}

// If the clock was corrected during a pause, there may still be time left.
void SideQuestIcon::CountDown() {
    textCountDown->CountDownTo(run.EndTime(), run.LifeTime(), [this] {
        if (run.IsRunning()) CountDown();
        else StartRoutine(Settle());
    });
}

void SideQuestIcon::Begin() {
    using enum QenMessageType;
    for (const QenMessageType type : {OnBuyIAP, OnProgressSideQuest, OnRewardProgressSideQuest}) MessageManager::AddSubscriber(type, this);
    if (!SideQuestListener::HasReachedOnce(mapId)) MessageManager::AddSubscriber(OnSideQuestReachRequirementFirstTime, this);
    SpawnPopup();
    if (!IsOnItsIsland()) return;
    for (const QuestData& quest : run.data->quests)
        listeners.emplace_back(std::make_shared<SideQuestListener>(quest, run.StateOf(quest)))->sideQuestIcon = &icon->Object();
    isPassOffered = TimeManager::SecondsSince(LastOfferKey()) >= RemoteSettings::GetGeneralNumber("cooldown_sidequest").value_or(0);
    NewsQueue::onCollectNews->Add(this, &SideQuestIcon::AddNews);
    if (!IsPresented()) NewsQueue::BeginPause();  // lets the player see a new island first
}

void SideQuestIcon::SpawnPopup() {
    panel = SideQuestPanel::Spawn();
    panel->Initialize(mapId);
}

bool SideQuestIcon::IsPresented() const { return DataWrapperTutorialDialog::HasDialogPlayed(dialogId); }

bool SideQuestIcon::IsOfferDue() const { return isPassOffered && run.IsRunning() && !run.HasPremium(); }

void SideQuestIcon::NoteOffer() {
    isPassOffered = false;
    Preferences::SetInt(LastOfferKey(), TimeManager::UnixTimeNow());
}

void SideQuestIcon::AddNews(std::vector<News>& news) {
    if (!run.IsRunning() || (IsPresented() && !IsOfferDue())) return;
    News pass{.id = std::string(passNewsId),
              .rank = IsPresented() ? News::Rank::Offer : News::Rank::Beginning,
              .until = run.EndTime(),
              .dialog = dialogId,
              .task = std::string(passNewsId)};
    if (IsOfferDue())
        pass.open = [this]() -> Handle<Popup> {
            NoteOffer();
            panel->Show();
            panel->DelayInvoke([shown = panel] { shown->OnClickTab(SideQuestPanel::rewardTab); });
            return panel;
        };
    else pass.enter = [shown = panel] { shown->Show(); };
    news.push_back(std::move(pass));
}

void SideQuestIcon::QueuePanel(std::string_view task, std::function<void(SideQuestPanel&)> show) const {
    const auto activate = [shown = panel, show = std::move(show)] {
        if (shown) show(*shown);
    };
    const auto isPopupInactive = [shown = panel] { return !shown || !shown->IsActive(); };
    QueueShowManager::Instance()->Show(task, activate, isPopupInactive);
}

void SideQuestIcon::OnClick() {
    if (IsOnItsIsland() && !IsPresented() && NewsQueue::ShowUnseenIntroduction(passNewsId)) return;
    if (IsOfferDue()) NoteOffer();
    if (panel) panel->Show();
}

void SideQuestIcon::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnSideQuestReachRequirementFirstTime) {
        if (!run.IsRunning()) return;
        const bool needsDialogFirst = IsOnItsIsland() && !IsPresented() && !DialogController::IsQueued(dialogId);
        if (needsDialogFirst) DialogController::Instance()->Show(dialogId);
        return QueuePanel("show_side_quest_first_reach",
                          [](SideQuestPanel& shown) { shown.Show(std::to_string(DataWrapperInfo::CurrentMap().id)); });
    }
    CheckNotiActive();
    if (message.type != QenMessageType::OnBuyIAP) CheckIconActive();
}

void SideQuestIcon::CheckNotiActive() { noti->SetActive(run.HasQuestToClaim() || run.HasRewardToClaim()); }

void SideQuestIcon::CheckIconActive() {
    if (run.state->completed || !run.IsAllReceived()) return;
    run.state->completed = true;
    DataController::SaveData(true);
    Hide();
}

Routine SideQuestIcon::Settle() {
    MessageManager::RemoveSubscriber(QenMessageType::OnProgressSideQuest, this);
    listeners.clear();
    // Waits until there is no tutorial snapshot: restoring one would give the pass's rewards twice.
    while (Scenes::Find(Constants::SceneName::LOADING) || DataController::HasBackUp()) co_await Seconds(0.5);
    run.CompleteAllQuest();
    RewardAll();
    Hide();
}

void SideQuestIcon::RewardAll() {
    run.Complete();
    std::vector<SideQuestPrize> prizes = run.GiveRewardsLeft(false);
    if (run.HasPremium()) std::ranges::copy(run.GiveRewardsLeft(true), std::back_inserter(prizes));
    DataController::SaveData(true);
    if (panel) {
        panel->OnClickClose();
        Destroy(panel->Object(), 1);
    }
    if (!prizes.empty()) SideQuestRewardPanel::Announce(prizes, mapId);
}

void SideQuestIcon::Hide() {
    Object().SetActive(false);
    Destroy(Object());
}
