// Seasonal sale of a pack with random amounts. It starts at a certain level, and has no fixed end: it runs until the
// player buys the pack, which is possible once, or until the sale is switched off.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/core/IMessageHandle.h"
#include "game/offers/sales/SingleOfferSale.h"
#include "game/rewards/PopupGiftInfo.h"

class SaleEvent : public SingleOfferSale, public IMessageHandle {
public:
    SaleEvent();
    // True from the first start of the sale until it is switched off. The HUD icon then has a seasonal design.
    static bool IsSeason();

    std::int64_t GetTimeLeftInSecond() const override { return ActivePack() ? endless : 0; }
    void SpawnByCheat(const std::string& packName, const OnNewSpawn& show) override;
    void HandleMessage(const Message& message) override;
    void OnClickInfo();
    void OnBuySuccess();

private:
    void Restore() override;
    void FillPage(const Pack& pack) override;
    bool TryBegin();

    Handle<SceneObject> buttonInfo;
    Handle<PopupGiftInfo> popupGiftInfo;
    SaleEventConfig eventConfig;
    DESCRIBE(SaleEvent, SingleOfferSale, buttonInfo, popupGiftInfo, OnClickInfo, OnBuySuccess)
};
