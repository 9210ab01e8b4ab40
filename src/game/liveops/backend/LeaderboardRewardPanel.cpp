/*
 * Presents the outcome of an ended cup: the event's details are read from JSON, the event name in
 * them selects a template, and the instance is wired by hand, opened and filled. The panel keeps
 * its own copy of the ended event, because the pending batches in it are paid only when the
 * closing animation completes. After that the object is destroyed.
 */
#include "game/liveops/backend/LeaderboardRewardPanel.h"

#include "game/rewards/RewardPanel.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/NewsQueue.h"
#include "runtime/drawing/EscapeColorTags.h"

REGISTER(LeaderboardRewardPanel)

static const ResultPopup ofCups("cup", {.task = [](const EndedEvent&) { return std::string("show_end_leaderboard"); },
                                        .open = &LeaderboardRewardPanel::Show,
                                        .showsPrizes = true,
                                        .isShownAlone = true});

Handle<Popup> LeaderboardRewardPanel::Show(const EndedEvent& event) {
    const auto result = FromJson<LeaderBoardRewardPanelData>(event.details);
    const auto ended = std::make_shared<EndedEvent>(event);
    const std::string key = "liveops/boards/LeaderboardRewardPanel_" + result.eventName;
    if (!Template::Exists(key)) {
        // Without a template the prizes still get shown; with no prizes either, nothing appears.
        // The caller gets an empty handle in both cases.
        if (!event.prizes.empty()) RewardPanel::ShowPrizes(event);
        return {};
    }
    const Handle<SceneObject> made = Instantiate(Template::Load(key), &UIHolder::Instance()->Object());
    made->SetActive(false);
    const auto panel = made->Get<LeaderboardRewardPanel>();
    panel->popup = made->Find("Panel");
    panel->canvasGroup = made->Get<CanvasGroup>();
    // Fill and OnTweenComplete read these two fields, so they must be set before the panel opens.
    panel->result = result;
    panel->ended = ended;
    panel->Open();
    panel->Fill();
    return panel;
}

void LeaderboardRewardPanel::Fill() {
    medal->Show(result.top);
    textTop->SetText(Medal::Ordinal(result.top));
    textDes->SetKey("leaderboard_noel_end", {"#" + std::to_string(result.top)});
    textPoint->SetText(std::to_string(result.score));
    textPlayerName->SetText(EscapeColorTags(PlayerPrefController::PlayerName.Get()));
    topRewards->Show(result.topRewards);
    // A template without the milestone row stops here, so one that has the row must also provide
    // `mileStonePart`.
    if (!mileStoneRewards) return;
    mileStonePart->SetActive(!result.mileStoneRewards.empty());
    mileStoneRewards->ShowSums(result.mileStoneRewards);
}

void LeaderboardRewardPanel::OnTweenComplete() {
    // Paying comes before Destroy because it uses the medal's object.
    for (const RewardBatch& prize : ended->pending) Rewards::Pay(prize, medal->Object());
    Popup::OnTweenComplete();
    Destroy(Object());
}
