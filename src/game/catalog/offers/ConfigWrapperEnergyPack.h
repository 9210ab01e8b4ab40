// The packs of energy and bombs that are sold for gems.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/offers/GemToEnergy.h"

class ConfigWrapperEnergyPack : public ConfigWrapper<ConfigWrapperEnergyPack> {
public:
    void LoadConfig() override;

    static Found<GemToEnergy> GetEnergyPackById(std::string_view id) { return Instance().energyPacks.Find(id); }

private:
    Records<GemToEnergy> energyPacks;
};
