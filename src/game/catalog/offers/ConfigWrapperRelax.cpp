#include "game/catalog/offers/ConfigWrapperRelax.h"

#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"

void ConfigWrapperRelax::LoadConfig() {
    adsRelaxDatas = RemoteSettings::GetConfigArray<AdsRelaxConfig>("ConfigAdsRelax");
    MessageManager::AddSubscriber(QenMessageType::OnOverrideConfig, this);
}

void ConfigWrapperRelax::HandleMessage(const Message& message) {
    auto ladders = RemoteSettings::GetConfigArray<AdsRelaxConfig>(PrefixIn(message) + "ConfigAdsRelax");
    if (!ladders.empty()) adsRelaxDatas = std::move(ladders);
}
