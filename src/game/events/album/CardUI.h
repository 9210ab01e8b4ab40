// A card with its picture, name, stars, and number of duplicates. The frame depends on the tier. Cards that the
// player lacks are pale and grey. Template: album/Card.
#pragma once

#include "game/catalog/events/CardCollectionConfig.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class CardUI : public Component {
public:
    // Shows the card as the player owns it. After that, it no longer counts as new.
    void Setup(const CardConfig& card);
    // Shows the card as it comes out of a pack.
    void SetupFound(const CardConfig& card, bool isNew);
    const CardConfig& Card() const { return config; }
    void ShowTag();  // visible if the card is new

private:
    void Draw(bool isOwned);

    Handle<Image> cardImage, frame;
    Handle<Text> cardName, quantityText;
    std::vector<Handle<SceneObject>> stars;
    Handle<SceneObject> newTag, quantityBG;
    CardConfig config;
    DESCRIBE(CardUI, Component, cardImage, frame, cardName, quantityText, stars, newTag, quantityBG)
};
