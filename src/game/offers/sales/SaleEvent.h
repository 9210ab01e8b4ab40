// The gift of the season, with amounts that are drawn. It runs without an end from a level on, until it is bought, once,
// or switched off.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/core/IMessageHandle.h"
#include "game/offers/sales/SingleOfferSale.h"
#include "game/rewards/PopupGiftInfo.h"

class SaleEvent : public SingleOfferSale, public IMessageHandle {
public:
    SaleEvent();
    // From its first start until it is switched off, the HUD's icon is dressed for the season.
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
