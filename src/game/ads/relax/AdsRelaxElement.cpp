/*
 * Draws one step of the panel. InitData runs once per element, as each call adds another click
 * handler; Init can be repeated to refresh the state.
 */
#include "game/ads/relax/AdsRelaxElement.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(AdsRelaxElement)

void AdsRelaxElement::InitData(const CountObject& reward, int number, std::function<void()> onClick) {
    Object().name = "Step" + std::to_string(number);
    checkPointText->SetText(std::to_string(number));
    volume->SetText("x" + std::to_string(reward.count));
    SpriteController::ShowIcon(icon, reward.id);
    btn->onClick.Add(this, std::move(onClick));
}

void AdsRelaxElement::Init(bool watched) {
    tickIcon->SetActive(watched);
    mask->SetActive(watched);
    // Stays locked until the panel calls Offer.
    SetOffered(false);
}

void AdsRelaxElement::SetOffered(bool offered) {
    effect->SetActive(offered);
    highlight->SetActive(offered);
    btn->SetInteractable(offered);
}
