#include "minigames/kit/SaleUI.h"

#include "game/core/Utils.h"
#include "game/rewards/RewardElement.h"
#include "game/shell/popups/UIHolder.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/kit/VideoOffer.h"

REGISTER(SaleBundle)
REGISTER(SaleReward)
REGISTER(SaleUI)

void SaleBundle::Show(const std::vector<CountObject>& ofRewards, State state) {
    rewards = ofRewards;
    RewardElement::Fill(*rewardHolder, rewardTemplate, rewards);
    headline->SetActive(rewards.size() <= 2);
    activeButton->SetActive(state == State::Open);
    if (inactiveButton) inactiveButton->SetActive(state == State::Locked);
    tick->SetActive(state == State::Taken);
}

void SaleBundle::OnClickReward(int index) const {
    if (const auto board = MinigameBoard::Current()) board->OnClickReward(rewards.at(std::size_t(index)).id);
}

void SaleUI::Show(const Edition& ofEdition, SaleLadder& ofLadder, bool opensByItself, std::function<Price()> price,
                  std::function<void()> onWatched) {
    *CustomPack::isAutoOpen = opensByItself;
    edition = &ofEdition;
    ladder = &ofLadder;
    getPrice = std::move(price);
    onAdWatched = std::move(onWatched);
    ApplyLook(Object(), ofEdition);
    Present();
}

void SaleUI::Present() {
    Open();
    Refresh();
    textTime->color = edition->Row().saleTimeColor;
    textTime->CountDownTo(edition->Record().endTime, [this] { RunTweenClosePopup(); });
    *CustomPack::popupName = CustomPack::singleOffer;
    if (!ladder->Names().countsShows || countedPack) return;
    countedPack = ladder->Current().packName;
    CustomPack::CountStep(VyrController::IAPStep::Show, *countedPack);
}

void SaleUI::OnDisabled() {
    BasePopup::OnDisabled();
    if (const auto pack = std::exchange(countedPack, std::nullopt)) CustomPack::CountQuit(*pack);
}

void SaleUI::Refresh() {
    const SaleTier& tier = ladder->Current();
    const Price price = getPrice ? getPrice() : Price();
    for (int i = 0; i < SaleTier::bundles; ++i) {
        using enum SaleBundle::State;
        const bool isOpen = i == 0 ? !ladder->IsBought() : ladder->IsBought();
        bundles[std::size_t(i)]->Show(edition->WithPictureId(tier.rewards[std::size_t(i)].items), ladder->IsClaimed(i) ? Taken
                                                                                                  : isOpen             ? Open
                                                                                                                       : Locked);
    }
    btnBuy->Object().SetActive(!price.isForVideos);
    btnWatch->Object().SetActive(price.isForVideos);
    if (price.isForVideos) {
        btnWatch->adsName = price.adsName;
        btnWatch->CheckStatus();
        videosWatched = std::to_string(price.adsWatched) + "/" + std::to_string(price.adsNeeded);
    } else btnBuy->SetupPack(tier.packName);
}

void SaleUI::OnFrame() {
    if (!btnWatch->IsActive()) return;
    const int resting = UpdateVideoButton(*btnWatch);
    textAdsWatch->SetText(resting > 0 ? Utils::FormatTimeSecond(resting) : videosWatched);
}

// `OnPackPaid` gives the contents of the pack.
void SaleUI::OnBuyIAPSale() { CloseDuringRewards(ladder->Current().rewards.front().items); }

void SaleUI::OnCompleteWatchAds() {
    onAdWatched();
    if (ladder->IsBought()) OnBuyIAPSale();
    else Refresh();
}

void SaleUI::OnClickClaimReward(int bundle) {
    const std::vector<RewardAny> given = ladder->Claim(bundle, ladder->Names().group);
    if (given.empty()) return Refresh();
    RewardUI::Show(*edition, given);
    CloseDuringRewards(given);
}

// Closes the popup while the given rewards are shown. Opens it again afterwards, if the sale is still open and the player has not opened
// anything else.
void SaleUI::CloseDuringRewards(const std::vector<RewardAny>& given) {
    RunTweenClosePopup();
    if (const auto board = MinigameBoard::Current()) board->StartRoutine(ComeBack(RewardUI::FlyTime(edition->WithPictureId(given))));
}

Routine SaleUI::ComeBack(double flightSeconds) {
    co_await Until(&RewardPopupQueue::IsIdle);
    co_await RealSeconds(flightSeconds);
    const bool isPlayerFree = !UIHolder::Instance()->HasOpenPopup() && MinigameBoard::Current()->IsAtRest();
    if (isPlayerFree && ladder->IsActive()) Present();
}
