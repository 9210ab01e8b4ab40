#include "minigames/kit/OutOfHammerUI.h"

#include "game/ads/AdsController.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/store/shop/ShopPanel.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/kit/VideoOffer.h"

REGISTER(OutOfHammerUI)

namespace {
constexpr double secondsUntilCounted = 1.1;  // when the first flying icons land
std::string Times(int count) { return "x" + std::to_string(count); }
}

void OutOfHammerUI::Show(EnergyEdition& ofEdition, bool hides) {
    if (!ofEdition.CanBePlayed()) {
        if (ofEdition.Tools() < 1) MinigameBoard::Current()->OnClickClose();
        return;
    }
    edition = &ofEdition;
    hidesUnpayable = hides;
    ApplyLook(Object(), *edition);
    buttonBuyByAds->adsName = edition->VideoName();
    buttonBuyByGem->Show(Constants::ID::GEM_ID, edition->GemPrice());
    textHammerOnGemBuy->SetText(Times(edition->Prices().toolsForGems));
    textHammerOnAdsBuy->SetText(Times(edition->Prices().toolsForVideo));
    UpdateView();
    Open();
}

void OutOfHammerUI::OnEnabled() {
    BasePopup::OnEnabled();
    MessageManager::AddSubscriber(QenMessageType::OnBuyIAP, this);
    buttonBuyByAds->CheckStatus();
}

void OutOfHammerUI::HandleMessage(const Message&) { UpdateView(); }

void OutOfHammerUI::UpdateView() {
    const int gems = DataWrapperItem::Gem();
    textTitle->SetKey(TextKeyOf(*edition, edition->Tools() < 1 ? "no_tool" : "more_tools"));
    textHammerCount->SetText(Times(edition->Tools()));
    textGem->SetText(Times(gems));
    buttonBuyByGem->Object().Parent()->SetActive(!hidesUnpayable || gems >= edition->GemPrice());
}

void OutOfHammerUI::OnFrame() {
    if (!edition->CanBePlayed() && !AdsController::IsAdRunning()) RunTweenClosePopup();
    const int resting = UpdateVideoButton(*buttonBuyByAds);
    if (resting > 0) textWatch->SetText(Utils::FormatTimeSecond(resting));
    else textWatch->SetKey(AdsController::HasTicket() ? "use_pass" : "watch_video");
}

void OutOfHammerUI::OnClickBuyHammerByGem() {
    if (edition->BuyTools()) ShowBought(edition->Prices().toolsForGems, buttonBuyByGem->Object());
    else ShopPanel::StaticShow();
}

void OutOfHammerUI::OnWatched() {
    edition->OnWatched();
    ShowBought(edition->Prices().toolsForVideo, buttonBuyByAds->Object());
}

void OutOfHammerUI::ShowBought(int count, const SceneObject& from) {
    ItemProp::SpawnTo(*iconHammer, {edition->ToolId(), count}, ItemProp::OnScreen(from), true);
    DelayInvoke([this] { UpdateView(); }, secondsUntilCounted);
}

void OutOfHammerUI::OnClickBackHome() {
    MinigameBoard::Current()->OnClickClose();
    RunTweenClosePopup();
}
