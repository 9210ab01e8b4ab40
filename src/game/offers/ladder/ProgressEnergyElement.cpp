/*
 * Draws one step and carries out taking it: check, payment, progress, reward, then the reports.
 * Moving the saved step index is what makes the next card current; the panel rearranges the cards
 * when the reward popup calls back.
 */
#include "game/offers/ladder/ProgressEnergyElement.h"

#include "game/core/MessageManager.h"
#include "game/offers/ladder/ProgressEnergyController.h"
#include "game/offers/ladder/SaleProgressEnergyPanel.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/SceneRoles.h"

REGISTER(ProgressEnergyElement)

static std::string MilestoneName(int index) { return "ProgressEnergy_milestone_" + std::to_string(index); }

void ProgressEnergyElement::InitData(const ProgressEnergyPack& pack, int stepIndex) {
    step = pack;
    index = stepIndex;
    Object().name = "Step" + std::to_string(index);
    // Starts hidden, because the panel treats an inactive card as new and scales it in.
    Object().SetActive(false);
}

void ProgressEnergyElement::UpdateStatus() {
    content->Show(step.reward);
    bgHighlight->SetActive(IsCurrent());
    btnBuy->Object().SetActive(IsCurrent());
    btnBuyLock->Object().SetActive(!IsCurrent());
    for (const Handle<PriceButton>& button : {btnBuy, btnBuyLock}) button->Show(Constants::ID::GEM_ID, std::max(step.price, 0));
}

void ProgressEnergyElement::OnClickBuy() {
    // Once a step is taken the saved index has moved on, so a second click ends here and does not
    // pay again.
    if (!IsCurrent()) return;
    // With too few gems nothing is spent; the panel closes, and the gem offers follow in place of
    // the energy tab.
    if (DataWrapperItem::Gem() < step.price) return SaleProgressEnergyPanel::Instance()->Hide(OpenGemOffers);
    if (step.price > 0) {
        DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, step.price);
        GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, MilestoneName(index), step.price);
    }
    EarnReward();
}

void ProgressEnergyElement::EarnReward() {
    // Both counters move before the message is sent, so the icon's Refresh already sees the new
    // state.
    ++DataWrapperProgressEnergy::CurrentPackIndex();
    ++DataWrapperProgressEnergy::PackBoughtIndex();
    RewardPanel::Show({{step.reward}, "progress_energy_" + std::to_string(index)}, [panel = SaleProgressEnergyPanel::Instance()] {
        // The panel may be gone by the time the reward popup calls back.
        if (panel) panel->OnStepTaken();
    });
    ProgressEnergyController::Count(MilestoneName(index));
    MessageManager::SendMessage({QenMessageType::OnBuyProgressEnergy});
}
