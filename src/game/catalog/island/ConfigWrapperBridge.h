// The bridges of all islands, and what the player needs to build them.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"

class ConfigWrapperBridge : public ConfigWrapper<ConfigWrapperBridge> {
public:
    void LoadConfig() override;
    void UpdateRemoteConfigMap(const MapRemoteConfig& remoteConfig) override;

    static Found<BridgeData> GetBridgeData(std::string_view bridgeId) { return Instance().bridges.Find(bridgeId); }

private:
    Records<BridgeData> bridges;
};
