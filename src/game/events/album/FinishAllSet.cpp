#include "game/events/album/FinishAllSet.h"

#include "game/events/album/CardCollectionController.h"
#include "game/rewards/RewardPanel.h"

REGISTER(FinishAllSet)

void FinishAllSet::Show(const RewardBatch& reward) {
    finalReward = reward;
    Open();
    textContinue->SetActive(false);
    DelayInvoke([this] { textContinue->SetActive(true); }, 2);
}

void FinishAllSet::EarnFinalReward() {
    if (!finalReward) return;
    RewardPanel::ShowPending(std::exchange(finalReward, {}), [] {
        const auto album = CardCollectionController::Instance();
        if (album && !CardCollection::HasStarsToSpend()) album->FinishEvent();
    });
    RunTweenClosePopup();
}
