#include "game/catalog/island/ConfigWrapperResource.h"

#include "game/catalog/island/ConfigWrapperMap.h"

void ConfigWrapperResource::LoadConfig() {
    resources.Add(ConfigWrapperMap::ReadOfAllIslands<ResourceData>("ConfigResources"), &ResourceData::id);
    resourcesAds.Add(RemoteSettings::GetConfigArray<ResourceAdsData>("ConfigResourceAds"), &ResourceAdsData::id);
}

void ConfigWrapperResource::UpdateRemoteConfigMap(const MapRemoteConfig& remoteConfig) {
    resources.Override(remoteConfig.resources, &ResourceData::id);
}
