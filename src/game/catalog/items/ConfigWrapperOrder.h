// The order boards: their orders, and the rewards for the points of completed orders. A themed event may replace the rewards.
#pragma once

#include "game/catalog/BaseConfigWrapper.h"
#include "game/catalog/items/OrderSourceData.h"
#include "game/core/IMessageHandle.h"

class ConfigWrapperOrder : public ConfigWrapper<ConfigWrapperOrder>, public IMessageHandle, public Referable {
public:
    void LoadConfig() override;
    void HandleMessage(const Message& message) override;

    static Found<OrderSourceData> GetOrderSourceData(std::string_view id) { return Instance().orderSources.Find(id); }
    static Found<OrderData> GetOrderData(std::string_view orderSourceId, std::string_view id) {
        return Find(Instance().orders, orderSourceId, id);
    }
    static std::vector<Found<OrderData>> GetAllOrderData(std::string_view orderSourceId);
    static Found<OrderRewardData> GetOrderRewardData(std::string_view orderSourceId, std::string_view id) {
        return Find(Instance().orderRewards, orderSourceId, id);
    }
    static std::string GetOrderRewardId(std::string_view sourceId, int points) {
        return std::string(sourceId) + "_" + std::to_string(points);
    }

private:
    template<class T> using ByBoard = std::map<std::string, Records<T>, std::less<>>;
    template<class T> static Found<T> Find(const ByBoard<T>& boards, std::string_view board, std::string_view id) {
        const auto found = boards.find(board);
        return found == boards.end() ? Found<T>() : found->second.Find(id);
    }

    Records<OrderSourceData> orderSources;
    ByBoard<OrderData> orders;
    ByBoard<OrderRewardData> orderRewards;
};
