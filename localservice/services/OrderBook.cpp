#include "localservice/services/OrderBook.h"

#include <algorithm>
#include <stdexcept>

#include "runtime/base/Random.h"

static bool BelongsTo(const std::string& buyer, const Json& order) { return order.value("buyer", "") == buyer; }

Json OrderBook::Pay(const std::string& product, const std::string& token, const Payment& payment) {
    for (const auto& order : store.All("order"))
        if (order.value["token"] == token && BelongsTo(payment.buyer, order.value)) return order.value;
    const std::string id = "order-" + Random::Secret(8);
    const Json order{{"id", id},
                     {"product", product},
                     {"token", token},
                     {"open", true},
                     {"buyer", payment.buyer},
                     {"device", payment.device},
                     {"cents", payment.cents}};
    store.Append("order", id, order);
    return order;
}

Json OrderBook::OpenOrders(const std::string& buyer) {
    Json open = Json::array();
    for (const auto& order : store.All("order"))
        if (order.value["open"] == true && BelongsTo(buyer, order.value)) open.push_back(order.value);
    return open;
}

bool OrderBook::MayConfirm(const std::string& buyer, const std::string& id) {
    return std::ranges::any_of(store.All("order"), [&](const auto& order) { return order.key == id && BelongsTo(buyer, order.value); });
}

std::vector<int> OrderBook::CentsPaidBy(const std::string& device) {
    std::vector<int> paid;
    for (const auto& order : store.All("order"))
        if (order.value.contains("device") && order.value["device"] == device) paid.push_back(order.value.at("cents"));
    return paid;
}

void OrderBook::SetOpen(const std::string& id, bool isOpen) {
    for (auto& order : store.All("order")) {
        if (order.key != id) continue;
        order.value["open"] = isOpen;
        return store.Change(order.number, order.value);
    }
    throw std::invalid_argument("there is no order " + id);
}
