// The orders of the test store. Each is signed with the store's Ed25519 key, which is created on first use, and
// belongs to the buyer who paid it. A game identifies itself as a buyer by a secret that it has generated. The
// operator's forged orders have no buyer, and are returned to everybody.
#pragma once

#include "localservice/RecordStore.h"

class OrderBook {
public:
    explicit OrderBook(RecordStore& store) : store(store) {}

    std::string PublicKey();
    struct Payment {
        std::string buyer;
        std::string device;
        int cents = 0;
    };
    // Adds a signed, open order. If the buyer has already paid for this token, returns that order instead.
    Json Pay(const std::string& product, const std::string& token, const Payment& payment);
    // Adds an open order with an invalid signature.
    void Forge(const std::string& product, const std::string& token);
    Json OpenOrders(const std::string& buyer);
    bool MayConfirm(const std::string& buyer, const std::string& id);
    // Returns the price of each order that the device has paid, open or not.
    std::vector<int> CentsPaidBy(const std::string& device);
    // Throws for an unknown order.
    void SetOpen(const std::string& id, bool isOpen);

private:
    Json Add(const std::string& product, const std::string& token, const std::optional<Payment>& payment);

    RecordStore& store;
};
