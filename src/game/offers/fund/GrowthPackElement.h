// One reward of a growth fund: level not reached, fund not bought, ready to be claimed, or claimed.
#pragma once

#include "game/offers/fund/GrowthFund.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class GrowthPackElement : public Component {
public:
    void InitData(const GrowthFund& fund, std::size_t rewardIndex);
    void OnClickClaim();
    void OnClickBuy();

private:
    Handle<SceneObject> btnClaim, btnClaimed, btnBuy, btnLocked;
    Handle<Text> textReward, textLevel;
    Handle<Image> bg, plant;
    std::vector<Sprite> bgSprites;     // by fund
    std::vector<Sprite> plantSprites;  // by reward
    GrowthPackData data;
    DESCRIBE(GrowthPackElement, Component, btnClaim, btnClaimed, btnBuy, btnLocked, textReward, textLevel, bg, plant, bgSprites,
             plantSprites, OnClickClaim, OnClickBuy)
};
