// The test store at the given address. It takes no money, and signs its orders (Ed25519) with a key of its own. It knows this
// game by a secret in the data folder, and gives its orders to nobody else.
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
    // Learns the store's public key, unless it is known: no order is asked for that could not be checked.
    void Introduce(std::function<void(bool ok)> then);
    void Pay(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then);
    // Made at its first use. Empty where the disk refuses to keep it: who loses it loses what was bought.
    static std::string Buyer();
    static HttpRequest Signed(HttpRequest request);

    std::string address;
    std::string publicKey;
    std::vector<StoreProduct> products;
    Sheet sheet;
};
