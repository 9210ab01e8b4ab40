// A page of the build menu whose cards come from a catalogue. They are made once and brought up to date at each showing.
#pragma once

#include "game/buildmenu/cards/MenuCard.h"
#include "runtime/scene/Template.h"

class CardTab : public Component {
public:
    // Once the cards have come. Nothing happens where there is no such card.
    void ShowHandAt(std::string_view id);

    void OnEnabled() override;

protected:
    template<class Card> Card& AddCard() {
        const Handle<Card> card = Instantiate(cardTemplate, elementHolder.Peek())->Get<Card>();
        elements.push_back(card);
        return *card;
    }
    Handle<MenuCard> FindCard(std::string_view id) const;
    void TellIfEmpty();

    // Lowest first; those of one level stay in their order.
    template<class Records> static Records SortedByUnlockLevel(Records records) {
        std::ranges::stable_sort(records, {}, [](const auto& record) { return record->unlockLevel; });
        return records;
    }

    std::vector<Handle<MenuCard>> elements;
    Template cardTemplate;
    Handle<SceneObject> elementHolder;
    Handle<SceneObject> textEmpty;  // in place of the cards
    Handle<SceneObject> handTut;
    RoutineHandle scrolling;
    DESCRIBE(CardTab, Component, cardTemplate, elementHolder, textEmpty, handTut)
};
