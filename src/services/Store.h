// Where the player pays. An order stays open until the game confirms that it has handed over what was bought; until then
// the store tells it to whoever asks. Every answer comes on a later frame.
#pragma once

#include "runtime/base/Json.h"

struct StoreProduct {
    std::string id;
    float price = 0;
};

struct StoreOrder {
    std::string id;
    std::string product;
    std::string token;  // what the game gave to Buy
    std::string signature;
    FIELDS(StoreOrder, id, product, token, signature)
};

struct StoreAnswer {
    // Unreachable leaves open whether the player has paid: only the open orders tell.
    enum class Kind { Paid, Cancelled, Declined, Unreachable };
    Kind kind = Kind::Unreachable;
    StoreOrder order;  // when paid
};

class Store {
public:
    virtual ~Store() = default;

    // A desktop has no purchase sheet of its own, so the game lends one.
    using Sheet = std::function<void(const std::string& product, const std::string& price, std::function<void(bool buys)> then)>;
    virtual void Open(std::vector<StoreProduct> products, Sheet sheet) = 0;

    // As the player reads it; empty for a product that the store does not know.
    virtual void Price(const std::string& product, std::function<void(const std::string& text)> then) = 0;
    virtual void Buy(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then) = 0;
    // Nothing when the store cannot be reached.
    virtual void OpenOrders(std::function<void(std::optional<std::vector<StoreOrder>>)> then) = 0;
    virtual void Confirm(const StoreOrder& order, std::function<void(bool ok)> then) = 0;
    // Whether the store has signed it just so.
    virtual bool IsGenuine(const StoreOrder& order) const = 0;
};
