#include "game/events/album/CardRewardUI.h"

#include "game/core/MessageManager.h"
#include "game/events/album/CardCollectionController.h"
#include "game/rewards/ItemProp.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/scene/Tweens.h"

REGISTER(CardRewardUI)

namespace {
constexpr std::size_t packsToSkip = 3;
constexpr float below = -800;  // position from which the cards move up
constexpr std::size_t cardsInRow = 6;
constexpr float rowHeight = 222;
}

void CardRewardUI::UnPack(std::vector<CardCollection::DrawnPack> packs) {
    if (packs.empty()) return;
    std::ranges::move(packs, std::back_inserter(showQueue));
    skipButton->SetActive(showQueue.size() >= packsToSkip);
    ExecuteShow();
    MessageManager::SendMessage({QenMessageType::OnAddCard});
}

void CardRewardUI::ExecuteShow() {
    const CardCollection::DrawnPack pack = std::move(showQueue.front());
    showQueue.pop_front();
    Popup::Open();
    StopAllRoutines();
    ShowHints(false, false);
    title->SetActive(false);
    cardContainer->SetActive(false);
    LayOut(pack.cards);
    StartRoutine(ShowPack(pack.packId));
}

void CardRewardUI::LayOut(std::vector<CardConfig> cards) {
    listCardsEarn = std::move(cards);
    while (spawnedCards.size() < listCardsEarn.size())
        spawnedCards.push_back(Instantiate(cardTemplate, &*cardContainer)->Get<CardRewardElement>());
    for (std::size_t i = 0; i < spawnedCards.size(); ++i) {
        const bool isShown = i < listCardsEarn.size();
        spawnedCards[i]->Object().SetActive(isShown);
        if (isShown) spawnedCards[i]->Setup(listCardsEarn[i], CardCollection::GetCardCount(listCardsEarn[i].id) < 2);
    }
}

void CardRewardUI::ShowHints(bool canOpen, bool canContinue) {
    tapToOpen->SetActive(canOpen);
    tapToContinue->SetActive(canContinue);
}

Routine CardRewardUI::ShowPack(int packId) {
    animUnPack->Object().SetActive(true);
    animUnPack->SetSkins({std::to_string(packId)});
    animUnPack->Play("idle", true);
    co_await RealSeconds(1);
    ShowHints(true, false);
}

void CardRewardUI::OnClickOpen() {
    ShowHints(false, false);
    StartRoutine(TearOpen());
}

Routine CardRewardUI::TearOpen() {
    animUnPack->Play("Xe");
    AudioManager::PlaySfx(openPackClip);
    co_await RealSeconds(animUnPack->LengthOf("Xe"));
    animUnPack->Object().SetActive(false);
    RevealCards(false);
}

void CardRewardUI::RevealCards(bool atOnce) {
    constexpr float rise = 0.2f, first = 0.2f, between = 0.2f;
    title->SetActive(true);
    cardContainer->SetActive(true);
    scrollView->SetNormalizedPosition({0, 1});
    for (std::size_t i = 0; i < listCardsEarn.size(); ++i)
        if (atOnce) spawnedCards[i]->RevealCardBySkip();
        else spawnedCards[i]->RevealCard(first + between * float(i));
    SceneObject& window = scrollView->Object();
    window.SetAnchoredPosition({0, below});
    MoveAnchoredTo(window, Axis::Y, listCardsEarn.size() <= cardsInRow ? -rowHeight / 2 : 0, rise).OnEnd([clip = showCardClip] {
        AudioManager::PlaySfx(clip);
    });
    StartRoutine(OfferToContinue());
}

Routine CardRewardUI::OfferToContinue() {
    co_await RealSeconds(1);
    co_await Until(
        [this] { return std::ranges::none_of(spawnedCards, [](const auto& card) { return card->IsActive() && card->IsRevealing(); }); });
    ShowHints(false, true);
}

// Shows the cards of all remaining packs at once.
void CardRewardUI::OnClickSkip() {
    StopAllRoutines();
    skipButton->SetActive(false);
    ShowHints(false, false);
    animUnPack->Object().SetActive(false);
    std::vector<CardConfig> all;
    for (const auto& pack : std::exchange(showQueue, {})) std::ranges::copy(pack.cards, std::back_inserter(all));
    std::ranges::copy(listCardsEarn, std::back_inserter(all));
    LayOut(std::move(all));
    RevealCards(true);
}

void CardRewardUI::OnClickClose() {
    constexpr std::size_t cardsThatFly = 12;
    if (!tapToContinue->IsActiveSelf()) return;
    ShowHints(false, false);
    AudioManager::PlaySfx(collectCardClip);
    if (const auto album = CardCollectionController::Instance(); album && album->IsActive())
        for (std::size_t i = 0; i < std::min(listCardsEarn.size(), cardsThatFly); ++i)
            ItemProp::SpawnTo(album->Object(), {listCardsEarn[i].id, 1}, ItemProp::OnScreen(spawnedCards[i]->Object()), true);
    if (showQueue.empty()) RunTweenClosePopup();
    else ExecuteShow();
}

void CardRewardUI::OnTweenComplete() {
    Popup::OnTweenComplete();
    const auto album = CardCollectionController::Instance();
    if (!album) return;
    album->CheckNotiActive();
    album->UnPack();
}

// If the scene is unloaded, only the display is lost: the cards are already saved.
void CardRewardUI::OnDisabled() {
    showQueue.clear();
    listCardsEarn.clear();
}
