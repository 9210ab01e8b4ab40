#include "minigames/smash/SmashSaleUI.h"

#include "game/offers/OfferTools.h"
#include "game/rewards/RewardElement.h"
#include "game/store/IAPPackController.h"
#include "minigames/kit/EditionLook.h"

REGISTER(SmashSaleUI)

namespace {
constexpr const char* lastAutoShow = "auto_show_sale_smash";
constexpr int secondsBetweenShows = 1800;
}

void SmashSaleUI::ShowWhenDue(const SmashEdition& edition) {
    if (edition.IsSaleDue() && TakeFirstShow(SmashEdition::shownSale)) Instance()->Show(edition, true);
}

void SmashSaleUI::AutoShow(const SmashEdition& edition) {
    if (!edition.IsSaleDue() || !IsCooldownOver(lastAutoShow, secondsBetweenShows)) return;
    SaveShownTime(lastAutoShow);
    Instance()->Show(edition, true);
}

void SmashSaleUI::Show(const SmashEdition& ofEdition, bool opensByItself) {
    *CustomPack::popupName = CustomPack::singleOffer;
    *CustomPack::isAutoOpen = opensByItself;
    edition = &ofEdition;
    ApplyLook(Object(), ofEdition);
    const auto& tiers = ofEdition.SaleTiers();
    for (std::size_t i = 0; i < rewardHolders.size(); ++i) {
        RewardElement::Fill(*rewardHolders[i], rewardTemplate, {tiers[i].rewards.begin(), tiers[i].rewards.end()});
        piles[i]->SetActive(tiers[i].rewards.size() <= 2);
    }
    for (std::size_t i = 0; i < buttons.size(); ++i) buttons[i]->SetupPack(tiers[i].packName);
    const Pack* all = IAPPackController::ExpectPack(tiers.back().packName);
    textSaleAll->SetKey("buy_sale_all", {std::to_string(all ? all->sale : 30)});
    textTime->color = ofEdition.Row().saleTimeColor;
    textTime->CountDownTo(ofEdition.Record().endTime);
    Open();
    StopAllRoutines();
    StartRoutine(CloseWhenSaleEnds());
}

// Closes the popup when a pack is bought or the run ends.
Routine SmashSaleUI::CloseWhenSaleEnds() {
    while (edition->IsSaleDue()) co_await RealSeconds(1);
    RunTweenClosePopup();
}
