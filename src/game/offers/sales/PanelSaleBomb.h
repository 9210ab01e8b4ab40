// Sale of three packs of bombs and a bundle of all three. It starts when the player has used the last bomb, or closes the shop after
// a bomb was too expensive. After a purchase, the next sale can start when the pack's cooldown is over. If a sale has expired unbought,
// loading the next island starts a pause of a week.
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
    bool StartsOnShortage() const override { return true; }
    void HandleMessage(const Message& message) override;

private:
    void Restore() override;
    void FillPage(const Pack& bundle) override;
    std::pair<std::string_view, std::string> ReportNames() const override { return {"sale_bomb", ""}; }
    bool CanSpawn() const;
    void AutoShowSale();

    std::vector<Handle<SceneObject>> salePacks;  // each contains the cells of one pack
    Handle<Text> saleAllText;
    SaleEventConfig eventConfig;
    DESCRIBE(PanelSaleBomb, BaseSalePopup, salePacks, saleAllText)
};
