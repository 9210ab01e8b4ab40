// One step in the SaleDeepSeaPanel. Only the current one has its button; later ones show a lock.
#pragma once

#include "game/catalog/offers/SaleDeepSeaConfig.h"
#include "game/offers/SaleElement.h"
#include "game/store/CustomPack.h"

class DeepSeaElement : public Component {
public:
    void InitData(const SaleDeepSeaReward& step, int stepIndex);
    // Shows the step if it lies between the current one and the last one shown.
    void RefreshStatus(int current, int lastShown);

protected:
    virtual void Fill(const SaleDeepSeaReward& step) = 0;

    int index = 0;

private:
    Handle<SceneObject> connectImage, highlightBg, button, disableBtn;
    DESCRIBE(DeepSeaElement, Component, connectImage, highlightBg, button, disableBtn)
};

// A free step.
class DeepSeaItem : public DeepSeaElement {
public:
    void OnClickClaim();

private:
    void Fill(const SaleDeepSeaReward& step) override;

    Handle<Image> icon;
    Handle<Text> amountText;
    Handle<SceneObject> decorText;  // for decorations that produce items; decorYield shows their total
    Handle<SaleElement> decorYield;
    CountObject reward;
    DESCRIBE(DeepSeaItem, DeepSeaElement, icon, amountText, decorText, decorYield, OnClickClaim)
};

// A step that is sold.
class DeepSeaIAP : public DeepSeaElement {
private:
    void Fill(const SaleDeepSeaReward& step) override;

    std::vector<Handle<SaleElement>> items;
    Handle<CustomPack> buyBtn;
    DESCRIBE(DeepSeaIAP, DeepSeaElement, items, buyBtn)
};
