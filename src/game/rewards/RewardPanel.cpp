#include "game/rewards/RewardPanel.h"

#include "game/core/Contains.h"
#include "game/rewards/RewardElement.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(RewardPanel)

namespace {
constexpr float cardWidth = 162, panelMargin = 96;
constexpr float fewestCards = 3, mostCards = 5.5f;  // half a card tells that the row goes on
}

void RewardPanel::Show(const Reward& reward, std::function<void()> onClose) { ShowOwed(Rewards::Owe(reward), std::move(onClose)); }

void RewardPanel::ShowOwed(const RewardBatch& batch, std::function<void()> onClose) {
    const bool isStillOwed = Contains(DataWrapperReward::GetAllPending(), batch);
    if (isStillOwed) ShowInTurn({batch->items, batch, std::move(onClose)}, &RewardPanel::Fill);
    else if (onClose) onClose();
}

void RewardPanel::ShowGiven(std::vector<CountObject> items, std::function<void()> onClose) {
    ShowInTurn({std::move(items), {}, std::move(onClose)}, &RewardPanel::Fill);
}

void RewardPanel::Fill() {
    const float cards = float(Items().size()), inSight = std::clamp(cards, fewestCards, mostCards);
    RewardElement::Fill(*elementHolder, elementTemplate, Items());
    popup->SetSize({inSight * cardWidth + panelMargin, popup->Size().y});
    elementHolder->SetSize({std::max(cards, inSight) * cardWidth, elementHolder->Size().y});
    scrollView->SetNormalizedPosition({0, 1});
    AudioManager::PlaySfx(appearClip);
}
