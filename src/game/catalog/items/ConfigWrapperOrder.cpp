#include "game/catalog/items/ConfigWrapperOrder.h"

#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"

void ConfigWrapperOrder::LoadConfig() {
    orderSources.Add(RemoteSettings::GetConfigArray<OrderSourceData>("ConfigOrderSources"), &OrderSourceData::id);
    for (const auto& source : orderSources.All()) {
        orders[source->id].Add(source->orders, &OrderData::id);
        orderRewards[source->id].Add(source->orderRewards, &OrderRewardData::id);
    }
    MessageManager::AddSubscriber(QenMessageType::OnOverrideConfig, this);
}

void ConfigWrapperOrder::HandleMessage(const Message& message) {
    const auto sources = RemoteSettings::GetConfigArray<OrderSourceData>(PrefixIn(message) + "ConfigOrderSources");
    if (sources.empty()) return;
    orderRewards.clear();
    for (const OrderSourceData& source : sources) orderRewards[source.id].Add(source.orderRewards, &OrderRewardData::id);
}

std::vector<Found<OrderData>> ConfigWrapperOrder::GetAllOrderData(std::string_view orderSourceId) {
    const auto found = Instance().orders.find(orderSourceId);
    return found == Instance().orders.end() ? std::vector<Found<OrderData>>() : found->second.All();
}
