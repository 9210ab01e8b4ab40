// One step of the energy ladder. Only the current one can be taken.
#pragma once

#include "game/offers/SaleElement.h"
#include "game/save/offers/DataWrapperProgressEnergy.h"
#include "game/shell/kit/PriceButton.h"

// Each card holds a copy of its step and its position, and compares that position with the saved
// index whenever it is drawn or clicked. InitData must therefore run before UpdateStatus or
// OnClickBuy.
class ProgressEnergyElement : public Component {
public:
    void InitData(const ProgressEnergyPack& pack, int stepIndex);
    void UpdateStatus();
    void OnClickBuy();

private:
    bool IsCurrent() const { return index == DataWrapperProgressEnergy::CurrentPackIndex(); }
    void EarnReward();

    Handle<SaleElement> content;
    Handle<SceneObject> bgHighlight;
    Handle<PriceButton> btnBuy, btnBuyLock;
    ProgressEnergyPack step;
    int index = 0;
    DESCRIBE(ProgressEnergyElement, Component, content, bgHighlight, btnBuy, btnBuyLock, OnClickBuy)
};
