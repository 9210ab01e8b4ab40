// The cards of a popup, side by side. There are as many as are needed: when they do not fit, all become smaller, and many
// take two rows, for which their panel grows.
#pragma once

#include "game/crafting/cards/DragCard.h"
#include "runtime/scene/Template.h"

class CardRow : public Component {
public:
    // So many cards, for the caller to fill; further ones are hidden.
    template<class Card> std::vector<Handle<Card>> Deal(std::size_t count) {
        Resize(count);
        std::vector<Handle<Card>> dealt;
        for (std::size_t i = 0; i < count; ++i) dealt.push_back(cards[i]->template Get<Card>());
        return dealt;
    }
    void PopIn();  // one after the other
    void Select(const DragCard& chosen);

private:
    void Resize(std::size_t count);

    Template card;
    Handle<SceneObject> panel;
    std::size_t room = 6;  // for cards of full size
    bool isInTwoRows = false;
    std::vector<Handle<DragCard>> cards;
    DESCRIBE(CardRow, Component, card, panel)
};
