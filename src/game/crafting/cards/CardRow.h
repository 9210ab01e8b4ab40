// The cards of a popup, side by side. If they do not fit, they are scaled down. Many cards are shown in two rows,
// for which the panel grows.
#pragma once

#include "game/crafting/cards/DragCard.h"
#include "runtime/scene/Template.h"

class CardRow : public Component {
public:
    // Returns this many cards for the caller to fill, and hides the others.
    template<class Card> std::vector<Handle<Card>> GetCards(std::size_t count) {
        Resize(count);
        std::vector<Handle<Card>> dealt;
        for (std::size_t i = 0; i < count; ++i) dealt.push_back(cards[i]->template Get<Card>());
        return dealt;
    }
    void PopIn();  // animates the cards, one after the other
    void Select(const DragCard& chosen);

private:
    void Resize(std::size_t count);

    Template card;
    Handle<SceneObject> panel;
    std::size_t room = 6;  // number of full-size cards that fit
    bool isInTwoRows = false;
    std::vector<Handle<DragCard>> cards;
    DESCRIBE(CardRow, Component, card, panel)
};
