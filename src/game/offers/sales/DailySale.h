// For players who have bought before: one pack a day, energy for who has gems and gems for who has few. The two sales
// share one slot, which is renewed at an arrival on an island; after a purchase they pause.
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
