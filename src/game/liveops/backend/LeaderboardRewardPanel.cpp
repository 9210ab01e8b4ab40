#include "game/liveops/backend/LeaderboardRewardPanel.h"

#include "game/rewards/RewardPanel.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/popups/UIHolder.h"
#include "runtime/drawing/PlainText.h"

REGISTER(LeaderboardRewardPanel)

Handle<Popup> LeaderboardRewardPanel::Show(const LeaderBoardRewardPanelData& result) {
    const std::string key = "liveops/boards/LeaderboardRewardPanel_" + result.eventName;
    if (!Template::Exists(key)) {
        if (result.prize) RewardPanel::ShowOwed(result.prize);
        return {};
    }
    const Handle<SceneObject> made = Instantiate(Template::Load(key), &UIHolder::Instance()->Object());
    made->SetActive(false);
    const auto panel = made->Get<LeaderboardRewardPanel>();
    panel->popup = made->Find("Panel");
    panel->canvasGroup = made->Get<CanvasGroup>();
    panel->result = result;
    panel->Open();
    panel->Fill();
    return panel;
}

void LeaderboardRewardPanel::Fill() {
    medal->Show(result.top);
    textTop->SetText(Medal::Ordinal(result.top));
    textDes->SetKey("leaderboard_noel_end", {"#" + std::to_string(result.top)});
    textPoint->SetText(std::to_string(result.score));
    textPlayerName->SetText(PlainText(PlayerPrefController::PlayerName.Get()));
    if (topRewards) topRewards->Show(result.topRewards);
    if (!mileStoneRewards) return;
    mileStonePart->SetActive(!result.mileStoneRewards.empty());
    mileStoneRewards->Show(result.mileStoneRewards);
}

void LeaderboardRewardPanel::OnTweenComplete() {
    if (result.prize && topRewards) Rewards::Pay(result.prize, medal->Object());
    else if (result.prize) RewardPanel::ShowOwed(result.prize);
    Popup::OnTweenComplete();
    Destroy(Object());
}
