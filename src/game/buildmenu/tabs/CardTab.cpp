#include "game/buildmenu/tabs/CardTab.h"

REGISTER(CardTab)

void CardTab::OnEnabled() {
    for (const Handle<MenuCard>& card : elements) card->Init();
    TellIfEmpty();
}

void CardTab::TellIfEmpty() {
    textEmpty->SetActive(std::ranges::none_of(elements, [](const auto& card) { return card->Object().IsActiveSelf(); }));
}

Handle<MenuCard> CardTab::FindCard(std::string_view id) const {
    const auto found = std::ranges::find_if(elements, [id](const auto& card) { return card->Id() == id; });
    return found == elements.end() ? Handle<MenuCard>() : *found;
}
