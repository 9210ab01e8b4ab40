// Test store of the local service at the given address. It charges nothing. A secret in the data folder identifies the buyer, who gets only
// their own orders. The secret is not encrypted, so that paid orders arrive after the folder was moved to another machine.
#pragma once

#include "runtime/base/Http.h"
#include "services/Store.h"

class LocalStore : public Store {
public:
    explicit LocalStore(std::string address) : address(std::move(address)) {}

    void Open(std::vector<StoreProduct> products, Sheet sheet) override;
    void Price(const std::string& product, std::function<void(const std::string& text)> then) override;
    void Buy(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then) override;
    void OpenOrders(std::function<void(std::optional<std::vector<StoreOrder>>)> then) override;
    void Confirm(const StoreOrder& order, std::function<void(bool ok)> then) override;

private:
    std::optional<long> CentsOf(const std::string& product) const;
    std::string PriceOf(const std::string& product) const;
    void Pay(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then);
    // Returns the buyer's secret, created on first use. Empty if it cannot be saved: without the secret, the orders would be lost.
    static std::string BuyerSecret();
    static HttpRequest WithBuyerSecret(HttpRequest request);

    std::string address;
    std::vector<StoreProduct> products;
    Sheet sheet;
};
