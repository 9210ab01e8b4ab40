// Daily sale for players who have never bought anything, after their energy sale is over. Its pack is put together
// for the player: tools that their quests need, or energy. Each pack is better than the last.
#pragma once

#include "game/catalog/offers/SaleConversionData.h"
#include "game/offers/sales/BaseSalePopup.h"
#include "game/offers/sales/SaleConversionPanel.h"
#include "game/store/CustomPack.h"

class SaleConversion : public BaseSalePopup {
public:
    SaleConversion();
    const Pack* ActivePack() const override;
    std::int64_t GetTimeLeftInSecond() const override;
    void SpawnByCheat(const std::string&, const OnNewSpawn&) override;

    static int RoundToNearestTen(int number) { return number - number % 10 + (number % 10 > 4 ? 10 : 0); }
    // Spends `budget`, in gems, on the missing tools. Returns the gems that are left, but at least 50, followed by the tools.
    static std::vector<CountObject> SpendOnTools(int budget, const std::vector<CountObject>& missingTools);

private:
    void Restore() override;
    void FillPage(const Pack& pack) override;
    void CheckSpawn();
    void InitToolSale();
    void InitEnergySale();
    void BeginStep(const std::string& nameBase, int step, int multiplier, const std::vector<CountObject>& contents);
    void LoadSavedPack();

    Handle<CustomPack> btnIAP;
    Handle<SaleConversionPanel> panelTool, panelEnergy;
    SaleConversionData data;
    std::optional<Pack> madePack;
    DESCRIBE(SaleConversion, BaseSalePopup, btnIAP, panelTool, panelEnergy)
};
