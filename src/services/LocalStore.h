// Test store of the local service at the given address. It charges nothing, and signs its orders with its own
// Ed25519 key. A secret in the data folder identifies the buyer, who gets only their own orders.
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/base/Http.h"
#include "services/Store.h"

class LocalStore : public Store, public Referable {
public:
    explicit LocalStore(std::string address) : address(std::move(address)) {}

    void Open(std::vector<StoreProduct> products, Sheet sheet) override;
    void Price(const std::string& product, std::function<void(const std::string& text)> then) override;
    void Buy(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then) override;
    void OpenOrders(std::function<void(std::optional<std::vector<StoreOrder>>)> then) override;
    void Confirm(const StoreOrder& order, std::function<void(bool ok)> then) override;
    bool IsGenuine(const StoreOrder& order) const override;

private:
    std::optional<long> CentsOf(const std::string& product) const;
    std::string PriceOf(const std::string& product) const;
    // Fetches the store's public key unless it is known. Called before orders are requested, because they cannot be verified without it.
    void FetchPublicKey(std::function<void(bool ok)> then);
    void Pay(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then);
    // Returns the buyer's secret, created on first use. Empty if it cannot be saved: without the secret, the orders would be lost.
    static std::string BuyerSecret();
    static HttpRequest WithBuyerSecret(HttpRequest request);

    std::string address;
    std::string publicKey;
    std::vector<StoreProduct> products;
    Sheet sheet;
};
