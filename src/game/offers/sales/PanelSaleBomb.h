// Three packs of bombs and a bundle of all three, for a player who has just used the last bomb or left the shop without
// the gems for one. A new sale waits a while after a purchase, and a week after one that found no buyer.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/core/IMessageHandle.h"
#include "game/offers/sales/BaseSalePopup.h"
#include "runtime/ui/Text.h"

class PanelSaleBomb : public BaseSalePopup, public IMessageHandle {
public:
    PanelSaleBomb();
    const Pack* ActivePack() const override;  // the bundle
    void SpawnByCheat(const std::string&, const OnNewSpawn&) override {}
    bool IsAnswer() const override { return true; }
    void HandleMessage(const Message& message) override;

private:
    void Restore() override;
    void FillPage(const Pack& bundle) override;
    std::pair<std::string_view, std::string> CountedAs() const override { return {"sale_bomb", ""}; }
    bool CanSpawn() const;
    void AutoShowSale();

    std::vector<Handle<SceneObject>> salePacks;  // each with the cells of one pack below it
    Handle<Text> saleAllText;
    SaleEventConfig eventConfig;
    DESCRIBE(PanelSaleBomb, BaseSalePopup, salePacks, saleAllText)
};
