#include "game/catalog/items/ConfigWrapperLighthouse.h"

#include "game/core/RemoteSettings.h"

void ConfigWrapperLighthouse::LoadConfig() {
    lighthouseReward = RemoteSettings::GetConfig<LighthouseReward>("ConfigLighthouseReward").value_or(LighthouseReward());
}
