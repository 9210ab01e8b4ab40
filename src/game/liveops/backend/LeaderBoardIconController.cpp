#include "game/liveops/backend/LeaderBoardIconController.h"

#include "game/core/Utils.h"
#include "game/liveops/backend/LeaderboardPanel.h"
#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "runtime/ui/Pointer.h"

REGISTER(LeaderBoardIconController)
REGISTER(LeaderboardIcon)

// --- All icons ---

void LeaderBoardIconController::OnFirstFrame() {
    LeaderboardController::onActivate->Add(this, &LeaderBoardIconController::SpawnIcon);
    LeaderboardController::onComplete->Add(this, &LeaderBoardIconController::OnComplete);
    DelayInvoke([this] {
        for (const auto& event : std::vector(LeaderboardController::All())) SpawnIcon(*event);
    });
}

void LeaderBoardIconController::SpawnIcon(LeaderBoardInstance& event) {
    const std::string key = "liveops/boards/LeaderboardIcon_" + event.Data.eventName, point = event.TriggerPoint();
    const auto isForPoint = [&](const auto& icon) { return icon && icon->TriggerPoint() == point; };
    if (std::ranges::any_of(icons, isForPoint)) return;
    if (!Template::Exists(key)) {
        LogWarning("[LeaderBoardIconController] there is no " + key);
        return LeaderboardController::Drop(point);
    }
    const auto icon = Instantiate(Template::Load(key), &Object())->Get<LeaderboardIcon>();
    icons.push_back(icon);
    icon->Init(LeaderboardController::GetLeaderBoardInstance(point));
}

void LeaderBoardIconController::OnComplete(const LeaderBoardRewardPanelData& result) {
    for (const auto& icon : icons)
        if (icon && icon->TriggerPoint() == result.triggerPoint) Destroy(icon->Object());
}

// --- One icon ---

void LeaderboardIcon::Init(std::shared_ptr<LeaderBoardInstance> newEvent) {
    constexpr std::int64_t usualLength = 3 * Utils::secondsADay;
    event = std::move(newEvent);
    event->onScore.Add(this, &LeaderboardIcon::OnScore);
    event->onRank.Add(this, [this](int rank) { textTop->SetText(std::to_string(rank)); });
    clock->CountDownTo(event->EndTime(), usualLength, [this] { OnTimeUp(); });
    CheckNotiActive();
    event->LoadRanks();
    NewsQueue::onCollectNews->Add(this, &LeaderboardIcon::AddNews);
    if (!DataWrapperTutorialDialog::HasDialogPlayed(dialogId)) NewsQueue::EventStarted(TriggerPoint());
}

void LeaderboardIcon::AddNews(std::vector<News>& news) const {
    if (!NewsQueue::IsIntroductionUnseen(TriggerPoint()) || !Object().IsActiveSelf()) return;  // hidden after the event's end
    const auto open = [shown = event]() -> Handle<Popup> {
        const auto panel = LeaderboardPanel::GetPopup(shown->Data.eventName);
        return panel ? panel->Show(shown) : Handle<Popup>();
    };
    news.push_back({.id = TriggerPoint(), .until = event->EndTime(), .dialog = dialogId, .task = "open_leaderboard_onstart", .open = open});
}

void LeaderboardIcon::OnFrame() {
    if (hasSentLastScore || !event || !event->IsAboutToEnd()) return;
    hasSentLastScore = true;
    event->LoadRanks();
}

void LeaderboardIcon::OnClick() {
    if (NewsQueue::ShowUnseenIntroduction(TriggerPoint())) return;
    if (const auto panel = LeaderboardPanel::GetPopup(event->Data.eventName)) panel->Show(event);
}

void LeaderboardIcon::OnScore(int points) {
    CheckNotiActive();
    const Vector3 from = event->ProgressPropSpawn ? event->ProgressPropSpawn->Position() : Vector3(Pointer::Position());
    if (points > 0) ItemProp::SpawnTo(Object(), {"leaderboard_reward", points}, from, true);
}

void LeaderboardIcon::CheckNotiActive() { noti->Show(event->HasMilestoneToClaim() ? 1 : 0); }

void LeaderboardIcon::OnTimeUp() {
    Object().SetActive(false);
    LeaderboardController::CompleteEvent(event->TriggerPoint());
}
