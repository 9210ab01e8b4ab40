// The resources that can be harvested, of all islands.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"

class ConfigWrapperResource : public ConfigWrapper<ConfigWrapperResource> {
public:
    void LoadConfig() override;
    void UpdateRemoteConfigMap(const MapRemoteConfig& remoteConfig) override;

    static Found<ResourceData> GetResourceData(std::string_view id) { return Instance().resources.Find(id); }
    static Found<ResourceAdsData> GetResourceAdsData(std::string_view id) { return Instance().resourcesAds.Find(id); }

private:
    Records<ResourceData> resources;
    Records<ResourceAdsData> resourcesAds;
};
