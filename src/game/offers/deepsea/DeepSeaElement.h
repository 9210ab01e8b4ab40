// One step of the dive. Only the current one has its button; the deeper ones show a lock.
#pragma once

#include "game/catalog/offers/SaleDeepSeaConfig.h"
#include "game/offers/SaleElement.h"
#include "game/store/CustomPack.h"

class DeepSeaElement : public Component {
public:
    void InitData(const SaleDeepSeaReward& step, int stepIndex);
    // It is in sight from the current step down to the last one shown.
    void RefreshStatus(int current, int lastShown);

protected:
    virtual void Fill(const SaleDeepSeaReward& step) = 0;

    int index = 0;

private:
    Handle<SceneObject> connectImage, highlightBg, button, disableBtn;
    DESCRIBE(DeepSeaElement, Component, connectImage, highlightBg, button, disableBtn)
};

// A free one.
class DeepSeaItem : public DeepSeaElement {
public:
    void OnClickClaim();

private:
    void Fill(const SaleDeepSeaReward& step) override;

    Handle<Image> icon;
    Handle<Text> amountText;
    Handle<SceneObject> decorText;  // for a decoration that yields: all that it will
    Handle<SaleElement> decorYield;
    CountObject reward;
    DESCRIBE(DeepSeaItem, DeepSeaElement, icon, amountText, decorText, decorYield, OnClickClaim)
};

// One that is sold.
class DeepSeaIAP : public DeepSeaElement {
private:
    void Fill(const SaleDeepSeaReward& step) override;

    std::vector<Handle<SaleElement>> items;
    Handle<CustomPack> buyBtn;
    DESCRIBE(DeepSeaIAP, DeepSeaElement, items, buyBtn)
};
