// The rewards for watching advertisements. A themed event may replace them.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/offers/AdsRelaxConfig.h"
#include "game/core/IMessageHandle.h"

class ConfigWrapperRelax : public ConfigWrapper<ConfigWrapperRelax>, public IMessageHandle, public Referable {
public:
    void LoadConfig() override;
    void HandleMessage(const Message& message) override;

    // One series for each player class.
    static const std::vector<AdsRelaxConfig>& GetRelaxConfigs() { return Instance().adsRelaxDatas; }

private:
    std::vector<AdsRelaxConfig> adsRelaxDatas;
};
