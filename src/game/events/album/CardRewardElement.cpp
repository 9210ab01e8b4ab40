#include "game/events/album/CardRewardElement.h"

#include "runtime/scene/Tweens.h"

REGISTER(CardRewardElement)

void CardRewardElement::Setup(const CardConfig& card, bool isNew) {
    StopAllRoutines();
    isRevealing = false;
    face->SetupFound(card, isNew);
    face->Object().SetActive(false);
    back->SetActive(true);
    back->SetLocalScale({1, 1});
    flash->SetActive(false);
    Object().SetLocalScale({1, 1});
}

void CardRewardElement::RevealCard(float delay) {
    isRevealing = true;
    StartRoutine(Reveal(delay));
}

Routine CardRewardElement::Reveal(float delay) {
    constexpr float away = 0.333f, towards = 0.4f, glow = 0.467f;
    co_await Seconds(delay);
    ScaleTo(*back, {0, 1}, away);
    co_await Seconds(away);
    back->SetActive(false);
    SceneObject& card = face->Object();
    card.SetActive(true);
    card.SetLocalScale({0, 1});
    ScaleTo(card, {1, 1}, towards).Ease(EaseKind::OutBack);
    flash->SetActive(true);
    co_await Seconds(towards + glow);
    flash->SetActive(false);
    isRevealing = false;
}

void CardRewardElement::RevealCardBySkip() {
    StopAllRoutines();
    isRevealing = false;
    back->SetActive(false);
    flash->SetActive(false);
    face->Object().SetActive(true);
    face->Object().SetLocalScale({1, 1});
}
