// The orders of the test store. Each is signed with the store's key (Ed25519), which is made at its first use, and belongs to
// the buyer who paid it: a game proves who it is by a secret that it has made up. The operator's orders belong to nobody, and
// anybody may have them.
#pragma once

#include "localservice/Store.h"

class OrderBook {
public:
    explicit OrderBook(Store& store) : store(store) {}

    std::string PublicKey();
    struct Payment {
        std::string buyer;
        std::string device;
        int cents = 0;
    };
    // A new open order, signed. For a token that the buyer has paid before: that order.
    Json Pay(const std::string& product, const std::string& token, const Payment& payment);
    // An open order that the store has not signed.
    void Forge(const std::string& product, const std::string& token);
    Json OpenOrders(const std::string& buyer);
    bool MayConfirm(const std::string& buyer, const std::string& id);
    // One entry for each order that the device has paid, open or not.
    std::vector<int> CentsPaidBy(const std::string& device);
    // Throws for an unknown order.
    void SetOpen(const std::string& id, bool isOpen);

private:
    Json Add(const std::string& product, const std::string& token, const std::optional<Payment>& payment);

    Store& store;
};
