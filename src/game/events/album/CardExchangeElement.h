// An offer in the star store: energy and, from the second offer on, a card pack.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class CardExchangeElement : public Component {
public:
    void Init(int index, std::function<void()> refresh);
    void Refresh();
    void OnClickExchange();

private:
    int Price() const;

    Handle<Text> energyText, starText, starTextLock;
    Handle<SceneObject> btnExchange, btnLock, pack;
    Handle<Image> packImage;
    int packId = 0;  // index of the offer, and id of its card pack
    std::function<void()> onAfterExchange;
    DESCRIBE(CardExchangeElement, Component, energyText, starText, starTextLock, btnExchange, btnLock, pack, packImage, OnClickExchange)
};
