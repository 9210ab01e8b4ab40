// One card of the gem shop. Shows the pack that its button sells.
#pragma once

#include "runtime/ui/Text.h"

class ShopElement : public Component {
public:
    void OnCreated() override;

private:
    std::vector<Handle<Text>> rewardText;
    Handle<SceneObject> tagSale;
    Handle<Text> saleText;
    DESCRIBE(ShopElement, Component, rewardText, tagSale, saleText)
};
