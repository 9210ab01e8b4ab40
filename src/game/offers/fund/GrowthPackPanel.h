// Popup of a growth fund, with its rewards side by side, each on a taller plant than the last.
#pragma once

#include "game/offers/fund/GrowthPackElement.h"
#include "game/shell/popups/Popup.h"
#include "game/store/CustomPack.h"
#include "runtime/scene/Template.h"

class GrowthPackPanel : public BasePopup<GrowthPackPanel> {
public:
    void Show(const GrowthFund& shown);
    void Claim(const GrowthPackData& reward, const SceneObject& from);
    void Buy() { btnBuy->OnClickBuy(); }
    void OnCompletePurchase() { ShowRewards(); }
    void OnDisabled() override;

private:
    void ShowRewards();

    Template elementTemplate;
    Handle<SceneObject> elements;
    Handle<CustomPack> btnBuy;
    Handle<SceneObject> ownedSign;
    Handle<Text> textSale, textTotalEnergy, textTitle;
    GrowthFund fund;
    DESCRIBE(GrowthPackPanel, Popup, elementTemplate, elements, btnBuy, ownedSign, textSale, textTotalEnergy, textTitle, OnCompletePurchase)
};
