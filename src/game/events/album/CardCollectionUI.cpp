#include "game/events/album/CardCollectionUI.h"

#include "game/events/album/CardConfigController.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Clock.h"
#include "runtime/scene/Tweens.h"

REGISTER(CardCollectionUI)

namespace {
constexpr double secondsBetweenPages = 0.1;
constexpr float secondsToEnlarge = 0.4f, largeScale = 1.7f, dim = 0.6f;

Tween FadeTo(Image& ground, float alpha) {
    return Tween::Value(&ground, ground.GetColor().a, alpha, secondsToEnlarge, [&ground](float a) { ground.SetColor({0, 0, 0, a}); });
}
}

void CardCollectionUI::Show(int theme) {
    currentTheme = theme;
    Object().SetActive(true);
    bgShowDetail->Object().SetActive(false);
    cardShow->Object().SetActive(false);
    ShowTab();
}

void CardCollectionUI::TurnPage(int direction) {
    if (Clock::GameSeconds() - clickTimeStamp < secondsBetweenPages) return;
    clickTimeStamp = Clock::GameSeconds();
    constexpr int themes = CardCollectionConfig::themeCount;
    currentTheme = (currentTheme - 1 + direction + themes) % themes + 1;
    AudioManager::PlaySfx(leafClip);
    ShowTab();
}

void CardCollectionUI::ShowTab() {
    const auto& ofTheme = CardConfigController::Instance().GetCardsByTheme(currentTheme);
    for (std::size_t i = 0; i < cards.size(); ++i) {
        cards[i]->Object().SetActive(i < ofTheme.size());
        cards[i]->Object().SetLocalScale(1);
        if (i < ofTheme.size()) cards[i]->Setup(ofTheme[i]);
    }
    cardTheme->InitTheme(currentTheme);
    for (std::size_t i = 0; i < dots.size(); ++i) dots[i]->SetActive(int(i) == currentTheme - 1);
}

void CardCollectionUI::ShowCardDetail(int slot) {
    if (bgShowDetail->Object().IsActiveSelf()) return;
    cardCache = cards.at(std::size_t(slot));
    bgShowDetail->Object().SetActive(true);
    bgShowDetail->SetColor({0, 0, 0, 0});
    textDetail->SetActive(false);
    SceneObject& shown = cardShow->Object();
    shown.SetActive(true);
    cardShow->Setup(cardCache->Card());
    cardCache->ShowTag();
    shown.SetPosition(cardCache->Object().Position());
    shown.SetLocalScale({1, 1});
    cardCache->Object().SetLocalScale(0);  // its place on the page stays empty
    MoveAnchoredTo(shown, {0, 0}, secondsToEnlarge);
    ScaleTo(shown, largeScale, secondsToEnlarge);
    FadeTo(*bgShowDetail, dim).OnEnd([this] { textDetail->SetActive(bgShowDetail->Object().IsActiveSelf()); });
}

void CardCollectionUI::HideCardDetail() {
    if (!textDetail->IsActiveSelf()) return;
    textDetail->SetActive(false);
    SceneObject& shown = cardShow->Object();
    MoveTo(shown, cardCache->Object().Position(), secondsToEnlarge);
    ScaleTo(shown, 1, secondsToEnlarge);
    FadeTo(*bgShowDetail, 0).OnEnd([this] {
        cardCache->Object().SetLocalScale(1);
        cardShow->Object().SetActive(false);
        bgShowDetail->Object().SetActive(false);
    });
}
