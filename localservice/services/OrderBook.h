// The orders of the test store. Each is signed with the store's key (Ed25519), which is made at its first use.
#pragma once

#include "localservice/Store.h"

class OrderBook {
public:
    explicit OrderBook(Store& store) : store(store) {}

    std::string PublicKey();
    // A new open order, signed. For a token that was paid before: that order.
    Json Pay(const std::string& product, const std::string& token);
    // An open order that the store has not signed.
    void Forge(const std::string& product, const std::string& token);
    Json OpenOrders();
    // Throws for an unknown order.
    void SetOpen(const std::string& id, bool isOpen);

private:
    Json Add(const std::string& product, const std::string& token, bool isSigned);

    Store& store;
};
