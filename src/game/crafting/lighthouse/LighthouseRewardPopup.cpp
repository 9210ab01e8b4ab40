#include "game/crafting/lighthouse/LighthouseRewardPopup.h"

#include "game/catalog/items/ConfigWrapperLighthouse.h"
#include "game/crafting/lighthouse/LighthouseProgress.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/player/DataWrapperLighthouse.h"
#include "game/shell/popups/PopupAnimation.h"

REGISTER(LighthouseRewardPopup)

namespace {
int CountOfGifts() { return int(std::min(LighthouseProgress::Recipes().size(), ConfigWrapperLighthouse::GetLighthouseUnlocks().size())); }
}

void LighthouseRewardPopup::Show(std::function<void()> onClosePopup) {
    onClose = std::move(onClosePopup);
    for (int i = int(listElements.size()); i < CountOfGifts(); ++i) {
        listElements.push_back(Instantiate(element, list.Peek())->Get<LighthouseUnlockElement>());
        listElements.back()->Init(LighthouseProgress::Recipes()[std::size_t(i)], [this, i] { EarnReward(i); });
    }
    Object().SetActive(true);
    Get<CanvasGroup>()->SetInteractable(true);
    PlayPopupAppearAnimation(&Object(), Get<CanvasGroup>());
    ReFreshPopup();
}

void LighthouseRewardPopup::ReFreshPopup() {
    for (int i = 0; const auto& each : listElements) {
        each->UpdateStatus(i <= DataWrapperLighthouse::ItemUnlock(), DataWrapperLighthouse::HasRewardedUnlock(i));
        ++i;
    }
    CheckNotiActive();
}

void LighthouseRewardPopup::EarnReward(int index) {
    if (DataWrapperLighthouse::HasRewardedUnlock(index)) return;
    DataWrapperLighthouse::AddUnlockRewardToList(index);
    RewardPanel::Show(
        {ConfigWrapperLighthouse::GetLighthouseUnlocks()[std::size_t(index)].rewards, "lighthouse_unlock_" + std::to_string(index)},
        IfAlive(this, [this] { ReFreshPopup(); }));
}

void LighthouseRewardPopup::Close() {
    Get<CanvasGroup>()->SetInteractable(false);
    PlayPopupDisappearAnimation(&Object(), Get<CanvasGroup>(), [this] {
        Object().SetActive(false);
        onClose();
    });
}

void LighthouseRewardPopup::CheckNotiActive() {
    const int taken = int(DataWrapperLighthouse::GetUnlockRewardList().size());
    notiUnlockReward->SetActive(taken < std::min(DataWrapperLighthouse::ItemUnlock() + 1, CountOfGifts()));
}
