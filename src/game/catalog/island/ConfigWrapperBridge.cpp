#include "game/catalog/island/ConfigWrapperBridge.h"

#include "game/catalog/island/ConfigWrapperMap.h"

void ConfigWrapperBridge::LoadConfig() { bridges.Add(ConfigWrapperMap::ReadOfAllIslands<BridgeData>("ConfigBridges"), &BridgeData::id); }

void ConfigWrapperBridge::UpdateRemoteConfigMap(const MapRemoteConfig& remoteConfig) {
    bridges.Override(remoteConfig.bridges, &BridgeData::id);
}
