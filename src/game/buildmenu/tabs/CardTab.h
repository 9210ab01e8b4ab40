// A page of the build menu with cards from the catalogue. They are created once and updated whenever the page is opened.
#pragma once

#include "game/buildmenu/cards/MenuCard.h"
#include "runtime/scene/Template.h"

class CardTab : public Component {
public:
    // Shows a hand at the card and scrolls there once the cards have appeared. Does nothing if there is no such card.
    void ShowHandAt(std::string_view id);

    void OnEnabled() override;

protected:
    template<class Card> Card& AddCard() {
        const Handle<Card> card = Instantiate(cardTemplate, elementHolder.Peek())->Get<Card>();
        elements.push_back(card);
        return *card;
    }
    Handle<MenuCard> FindCard(std::string_view id) const;
    void ShowTextIfEmpty();

    // Lowest level first; records of the same level keep their order.
    template<class Records> static Records SortedByUnlockLevel(Records records) {
        std::ranges::stable_sort(records, {}, [](const auto& record) { return record->unlockLevel; });
        return records;
    }

    std::vector<Handle<MenuCard>> elements;
    Template cardTemplate;
    Handle<SceneObject> elementHolder;
    Handle<SceneObject> textEmpty;  // shown if there are no cards
    Handle<SceneObject> handTut;
    RoutineHandle scrolling;
    DESCRIBE(CardTab, Component, cardTemplate, elementHolder, textEmpty, handTut)
};
