// One card: its picture in a frame by its tier, its stars, its name, and how many doubles there are. One that is missing
// is only a pale imprint. Template: album/Card.
#pragma once

#include "game/catalog/events/CardCollectionConfig.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class CardUI : public Component {
public:
    // As the player owns it; looking at it makes it no longer new.
    void Setup(const CardConfig& card);
    // As it is found in a pack.
    void SetupFound(const CardConfig& card, bool isNew);
    const CardConfig& Card() const { return config; }
    void ShowTag();  // as long as it is new

private:
    void Draw(bool isOwned);

    Handle<Image> cardImage, frame;
    Handle<Text> cardName, quantityText;
    std::vector<Handle<SceneObject>> stars;
    Handle<SceneObject> newTag, quantityBG;
    CardConfig config;
    DESCRIBE(CardUI, Component, cardImage, frame, cardName, quantityText, stars, newTag, quantityBG)
};
