#include "game/liveops/backend/LeaderboardPanel.h"

#include "game/catalog/KnownItems.h"
#include "game/core/Utils.h"
#include "game/rewards/Rewards.h"
#include "game/save/GameUtils.h"
#include "game/save/events/DataWrapperEvent.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Preferences.h"

REGISTER(LeaderboardRewardMilestone)
REGISTER(LeaderboardPanel)

void LeaderboardRewardMilestone::Init(const MilestoneInfo& milestone, std::function<void()> onTap) {
    onClick = std::move(onTap);
    SpriteController::ShowIcon(icon, milestone.reward.id);
    textQuantity->SetText(std::to_string(milestone.reward.count));
}

void LeaderboardRewardMilestone::SetClaim(bool claimed, bool reachScore) {
    highlight->SetActive(reachScore && !claimed);
    tick->SetActive(claimed);
    canvasGroup->SetAlpha(claimed ? 0.5f : 1);
    canvasGroup->SetInteractable(!claimed);
}

Handle<LeaderboardPanel> LeaderboardPanel::GetPopup(const std::string& eventName) {
    Handle<LeaderboardPanel>& panel = (*panels)[eventName];
    const std::string key = "liveops/boards/LeaderboardPanel_" + eventName;
    if (panel || !Template::Exists(key)) return panel;
    const Handle<SceneObject> made = Instantiate(Template::Load(key), &UIHolder::Instance()->Object());
    made->SetActive(false);
    panel = made->Get<LeaderboardPanel>();
    panel->popup = made->Find("Panel");
    panel->canvasGroup = made->Get<CanvasGroup>();
    return panel;
}

Handle<Popup> LeaderboardPanel::Show(std::shared_ptr<LeaderBoardInstance> shown) {
    event = std::move(shown);
    Open();
    constexpr std::int64_t usualLength = 3 * Utils::secondsADay;
    clock->CountDownTo(event->EndTime(), usualLength, [this] { OnClickClose(); });
    const bool isFirstTime = popupWelcome && Preferences::GetInt(event->TriggerPoint()) == 0;
    if (popupWelcome) popupWelcome->SetActive(isFirstTime);
    board->SetActive(!isFirstTime);
    if (isFirstTime) Preferences::SetInt(event->TriggerPoint(), 1);
    else ShowBoard();
    return this;
}

void LeaderboardPanel::OnClickClosePopupWelcome() {
    popupWelcome->SetActive(false);
    board->SetActive(true);
    ShowBoard();
}

void LeaderboardPanel::ShowBoard() {
    UpdateScore();
    LoadBoard();
}

void LeaderboardPanel::LoadBoard() {
    constexpr double longestLoadingSeconds = 3;
    loadingIcon->SetActive(true);
    DelayInvoke([this] { loadingIcon->SetActive(false); }, longestLoadingSeconds);
    event->LoadRanks([self = Handle(this), asked = event](const std::vector<UserData>& answer) {
        if (self && self->event == asked) self->UpdateBoard(answer);
    });
}

void LeaderboardPanel::UpdateBoard(const std::vector<UserData>& answer) {
    std::vector<BoardRow> players;
    for (const UserData& user : answer)
        players.push_back({user.userId, user.userName, user.avatar, user.score, user.isSelf, GetRewards(int(players.size()) + 1)});
    loadingIcon->SetActive(false);
    rows->Show("cup_" + event->Data.eventName, event->TriggerPoint(), players);
    rows->ScrollToTop();
}

std::vector<CountObject> LeaderboardPanel::GetRewards(int rank) const {
    const auto& bands = event->Data.rewards;
    if (bands.empty()) return {};
    const auto band = std::ranges::find_if(bands, [rank](const auto& each) { return each.fromTop <= rank && rank <= each.toTop; });
    return LeaderBoardInstance::FormatRewards(band == bands.end() ? bands.back().reward : band->reward);
}

void LeaderboardPanel::UpdateScore() {
    const std::vector<MilestoneInfo>& milestones = event->MileStones();
    if (!mileStoneHolder || milestones.empty()) return;
    const int score = event->State()->score, last = std::max(milestones.back().score, 1);
    const auto next = std::ranges::find_if(milestones, [score](const MilestoneInfo& each) { return each.score > score; });
    const std::string label = next == milestones.end() ? GameUtils::GetTranslateText("Max")
                                                       : GameUtils::GetTranslateText("leaderboard_progress",
                                                                                     {std::to_string(score), std::to_string(next->score)});
    progress->Show(float(score) / float(last), label);
    while (mileStoneHolder->Children().size() < milestones.size()) Instantiate(milestoneElementTemplate, &*mileStoneHolder);
    for (std::size_t i = 0; i < milestones.size(); ++i) {
        SceneObject& marker = mileStoneHolder->Child(i);
        marker.SetAnchoredPosition({mileStoneHolder->Size().x * float(milestones[i].score) / float(last), 0});
        marker.Get<LeaderboardRewardMilestone>()->Init(milestones[i], [this, i] { OnClickMileStone(int(i)); });
        marker.Get<LeaderboardRewardMilestone>()->SetClaim(event->IsClaimed(int(i)), score >= milestones[i].score);
    }
}

void LeaderboardPanel::OnClickMileStone(int index) {
    if (!DataWrapperEvent::GetEventState(event->TriggerPoint()) || !event->CanClaim(index)) return AudioManager::PlaySfx(clickElementClip);
    const MilestoneInfo& milestone = event->MileStones()[std::size_t(index)];
    DataWrapperEvent::ClaimEventMileStone(event->TriggerPoint(), milestone.score, index);
    const std::string source = "ranking_event_" + event->TriggerPoint();
    Rewards::Grant({KnownItems::Filter({milestone.reward}, source), source}, mileStoneHolder->Child(std::size_t(index)));
    AudioManager::PlaySfx(milestoneClip);
    event->onScore(0);
    UpdateScore();
}
