// The orders of the test store. Each belongs to the buyer who paid it. A game identifies itself as a buyer by a secret
// that it has generated.
#pragma once

#include "localservice/RecordStore.h"

class OrderBook {
public:
    explicit OrderBook(RecordStore& store) : store(store) {}

    struct Payment {
        std::string buyer;
        std::string device;
        int cents = 0;
    };
    // Adds an open order. If the buyer has already paid for this token, returns that order instead.
    Json Pay(const std::string& product, const std::string& token, const Payment& payment);
    Json OpenOrders(const std::string& buyer);
    bool MayConfirm(const std::string& buyer, const std::string& id);
    // Returns the price of each order that the device has paid, open or not.
    std::vector<int> CentsPaidBy(const std::string& device);
    // Throws for an unknown order.
    void SetOpen(const std::string& id, bool isOpen);

private:
    RecordStore& store;
};
