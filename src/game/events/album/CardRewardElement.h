// A card from a pack that has just been opened. It lies face down until it is revealed.
#pragma once

#include "game/events/album/CardUI.h"

class CardRewardElement : public Component {
public:
    void Setup(const CardConfig& card, bool isNew);
    void RevealCard(float delay);
    void RevealCardBySkip();
    bool IsRevealing() const { return isRevealing; }
    const std::string& Id() const { return face->Card().id; }

    void OnDisabled() override { isRevealing = false; }

private:
    Routine Reveal(float delay);

    Handle<CardUI> face;
    Handle<SceneObject> back, flash;
    bool isRevealing = false;
    DESCRIBE(CardRewardElement, Component, face, back, flash)
};
