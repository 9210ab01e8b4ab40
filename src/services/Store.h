// Interface to the store in which the player pays. An order stays open, and is returned by OpenOrders, until the
// game confirms that it has delivered the purchase. Callbacks run later, never inside the call.
#pragma once

#include "runtime/base/Json.h"

struct StoreProduct {
    std::string id;
    float price = 0;  // in US dollars
};

struct StoreOrder {
    std::string id;
    std::string product;
    std::string token;  // as passed to Buy
    FIELDS(StoreOrder, id, product, token)
};

struct StoreAnswer {
    // Unreachable: it is unknown whether the player has paid, until OpenOrders answers.
    enum class Kind { Paid, Cancelled, Declined, Unreachable };
    Kind kind = Kind::Unreachable;
    StoreOrder order;  // set if the kind is Paid
};

class Store {
public:
    virtual ~Store() = default;

    // Shows the purchase dialog. The game provides it, because a desktop has none of its own.
    using Sheet = std::function<void(const std::string& product, const std::string& price, std::function<void(bool buys)> then)>;
    // Called first. Until then, all products are unknown.
    virtual void Open(std::vector<StoreProduct> products, Sheet sheet) = 0;

    // Passes the price as displayed to the player; empty if the store does not know the product.
    virtual void Price(const std::string& product, std::function<void(const std::string& text)> then) = 0;
    virtual void Buy(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then) = 0;
    // Passes nothing if the store cannot be reached.
    virtual void OpenOrders(std::function<void(std::optional<std::vector<StoreOrder>>)> then) = 0;
    // Closes the order for good, so the purchase must already be on disk.
    virtual void Confirm(const StoreOrder& order, std::function<void(bool ok)> then) = 0;
};
