// The orders of the test store. Each is signed with the store's key (Ed25519), which is made at its first use.
#pragma once

#include "localservice/Store.h"

class OrderBook {
public:
    explicit OrderBook(Store& store) : store(store) {}

    std::string PublicKey();
    struct Payment {
        std::string device;
        int cents = 0;
    };
    // A new open order, signed. For a token that was paid before: that order.
    Json Pay(const std::string& product, const std::string& token, const Payment& payment);
    // An open order that the store has not signed.
    void Forge(const std::string& product, const std::string& token);
    Json OpenOrders();
    // One entry for each order that the device has paid, open or not.
    std::vector<int> CentsPaidBy(const std::string& device);
    // Throws for an unknown order.
    void SetOpen(const std::string& id, bool isOpen);

private:
    Json Add(const std::string& product, const std::string& token, const std::optional<Payment>& payment);

    Store& store;
};
