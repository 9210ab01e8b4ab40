#include "game/buildmenu/tabs/CardTab.h"

#include "game/shell/interface/ScrollViewHelper.h"

REGISTER(CardTab)

void CardTab::OnEnabled() {
    handTut->SetActive(false);
    for (const Handle<MenuCard>& card : elements) card->Init();
    ShowTextIfEmpty();
}

void CardTab::ShowHandAt(std::string_view id) {
    constexpr float cardsAppear = 0.3f;  // seconds
    const Handle<MenuCard> card = FindCard(id);
    if (!card || !card->IsActive()) return;
    handTut->SetParent(&card->Object(), SceneObject::Keep::LocalPose);
    handTut->SetActive(true);
    StopRoutine(scrolling);
    scrolling = StartRoutine(Get<ScrollViewHelper>()->MakeElementVisible(&card->Object(), cardsAppear));
}

void CardTab::ShowTextIfEmpty() {
    textEmpty->SetActive(std::ranges::none_of(elements, [](const auto& card) { return card->Object().IsActiveSelf(); }));
}

Handle<MenuCard> CardTab::FindCard(std::string_view id) const {
    const auto found = std::ranges::find_if(elements, [id](const auto& card) { return card->Id() == id; });
    return found == elements.end() ? Handle<MenuCard>() : *found;
}
