/*
 * Shows a copy of one fund and rebuilds its cards from the save after a purchase or claim. Show
 * must run first, as the other methods work on that copy.
 */
#include "game/offers/fund/GrowthPackPanel.h"

#include "game/rewards/Rewards.h"
#include "runtime/base/Strings.h"

REGISTER(GrowthPackPanel)

void GrowthPackPanel::Show(const GrowthFund& shown) {
    fund = shown;
    textSale->SetKey("sale_value", {std::to_string(fund.ValuePercent())});
    textTotalEnergy->SetKey("des_growth_pack", {std::to_string(fund.TotalEnergy())});
    textTitle->SetText(Strings::Get("Growth Fund") + " " + fund.NumberText());
    btnBuy->SetupPack(fund.packName);
    ShowRewards();
    Open();
    *CustomPack::popupName = CustomPack::singleOffer;
    if (!fund.IsBought()) CustomPack::CountStep(VyrController::IAPStep::Show, fund.packName);
}

void GrowthPackPanel::ShowRewards() {
    btnBuy->Object().SetActive(!fund.IsBought());
    ownedSign->SetActive(fund.IsBought());
    while (elements->Children().size() < fund.rewards.size()) Instantiate(elementTemplate, &*elements);
    // Cards are reused between funds: after a fund with eight rewards, one with six leaves the
    // last two cards inactive.
    for (std::size_t i = 0; i < elements->Children().size(); ++i) {
        SceneObject& card = elements->Child(i);
        card.SetActive(i < fund.rewards.size());
        if (card.IsActiveSelf()) card.Get<GrowthPackElement>()->InitData(fund, i);
    }
}

void GrowthPackPanel::Claim(const GrowthPackData& reward, const SceneObject& from) {
    // The claim is saved before the energy is granted, so a second click on the same reward
    // returns here and grants nothing.
    if (!fund.Claim(reward)) return;
    Rewards::Grant({{{Constants::ID::ENERGY_ID, reward.energy}}, fund.packName, std::string(Constants::GroupVyr::INAPP)}, from);
    ShowRewards();
    // Runs after the cards are redrawn, and only once the last reward is claimed.
    if (fund.IsExhausted()) OnClickClose();
}

void GrowthPackPanel::OnDisabled() {
    // The buy button is active only while the fund is not bought, so closing an owned fund is not
    // counted as quitting.
    if (btnBuy && btnBuy->Object().IsActiveSelf()) CustomPack::CountQuit(fund.packName);
}
