// Daily sale for players who have bought something before: energy for players with many gems, gems for the others.
// The two sales share one slot, which gets a new pack when an island is loaded. After a purchase, there is a pause.
#pragma once

#include "game/offers/sales/SingleOfferSale.h"

class DailySale : public SingleOfferSale {
public:
    const Pack* ActivePack() const override;
    void Hide() override;
    void SpawnByCheat(const std::string& packName, const OnNewSpawn& show) override;

protected:
    explicit DailySale(std::string resourceTag);
    virtual bool IsThisPack(bool hasManyGems) const = 0;

private:
    void Restore() override;
    void RenewPack();

    std::string resourceTag;  // a part of its packs' names
    bool isOn = false;
    DESCRIBE(DailySale, SingleOfferSale)
};

class SaleDayEnergy : public DailySale {
public:
    SaleDayEnergy() : DailySale("energy_t") {}
    bool IsThisPack(bool hasManyGems) const override { return hasManyGems; }
    DESCRIBE(SaleDayEnergy, DailySale)
};

class SaleDayGem : public DailySale {
public:
    SaleDayGem() : DailySale("gem_t") {}
    bool IsThisPack(bool hasManyGems) const override { return !hasManyGems; }
    DESCRIBE(SaleDayGem, DailySale)
};
