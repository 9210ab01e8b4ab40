#include "game/catalog/offers/ConfigWrapperEnergyPack.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperEnergyPack::LoadConfig() {
    energyPacks.Add(RemoteSettings::GetConfigArray<GemToEnergy>("ConfigEnergyPacks"), &GemToEnergy::id);
}
