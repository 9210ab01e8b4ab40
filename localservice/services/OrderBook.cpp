#include "localservice/services/OrderBook.h"

#include <openssl/evp.h>

#include <algorithm>
#include <memory>
#include <stdexcept>

#include "runtime/base/Random.h"
#include "runtime/base/Text.h"

namespace {
using Bytes = std::vector<std::uint8_t>;
using SigningKey = std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)>;
constexpr size_t keySize = 32, signatureSize = 64;

SigningKey KeyOf(RecordStore& store) {
    if (!store.Get("setting", "store key")) store.Put("setting", "store key", Random::SecureBytes(keySize));
    const Bytes secret = store.Get("setting", "store key")->get<Bytes>();
    return {EVP_PKEY_new_raw_private_key(EVP_PKEY_ED25519, nullptr, secret.data(), secret.size()), EVP_PKEY_free};
}

Bytes Sign(const SigningKey& key, const std::string& text) {
    const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> signing(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    Bytes signature(signatureSize);
    size_t size = signature.size();
    if (EVP_DigestSignInit(signing.get(), nullptr, nullptr, nullptr, key.get()) != 1 ||
        EVP_DigestSign(signing.get(), signature.data(), &size, reinterpret_cast<const unsigned char*>(text.data()), text.size()) != 1)
        throw std::runtime_error("cannot sign the order");
    return signature;
}

bool BelongsTo(const std::string& buyer, const Json& order) { return order.value("buyer", buyer) == buyer; }
}  // namespace

std::string OrderBook::PublicKey() {
    Bytes key(keySize);
    size_t size = key.size();
    EVP_PKEY_get_raw_public_key(KeyOf(store).get(), key.data(), &size);
    return ToHex(key);
}

Json OrderBook::Add(const std::string& product, const std::string& token, const std::optional<Payment>& payment) {
    const std::string id = "order-" + Random::Secret(8);
    const Bytes signature = payment ? Sign(KeyOf(store), id + '\n' + product + '\n' + token) : Random::SecureBytes(signatureSize);
    Json order{{"id", id}, {"product", product}, {"token", token}, {"signature", ToHex(signature)}, {"open", true}};
    if (payment) order.update({{"buyer", payment->buyer}, {"device", payment->device}, {"cents", payment->cents}});
    store.Append("order", id, order);
    return order;
}

Json OrderBook::Pay(const std::string& product, const std::string& token, const Payment& payment) {
    for (const auto& order : store.All("order"))
        if (order.value["token"] == token && BelongsTo(payment.buyer, order.value)) return order.value;
    return Add(product, token, payment);
}

void OrderBook::Forge(const std::string& product, const std::string& token) { Add(product, token, std::nullopt); }

Json OrderBook::OpenOrders(const std::string& buyer) {
    Json open = Json::array();
    for (const auto& order : store.All("order"))
        if (order.value["open"] == true && BelongsTo(buyer, order.value)) open.push_back(order.value);
    return open;
}

bool OrderBook::MayConfirm(const std::string& buyer, const std::string& id) {
    return std::ranges::any_of(store.All("order"), [&](const auto& order) { return order.key == id && BelongsTo(buyer, order.value); });
}

std::vector<int> OrderBook::CentsPaidBy(const std::string& device) {
    std::vector<int> paid;
    for (const auto& order : store.All("order"))
        if (order.value.contains("device") && order.value["device"] == device) paid.push_back(order.value.at("cents"));
    return paid;
}

void OrderBook::SetOpen(const std::string& id, bool isOpen) {
    for (auto& order : store.All("order")) {
        if (order.key != id) continue;
        order.value["open"] = isOpen;
        return store.Change(order.number, order.value);
    }
    throw std::invalid_argument("there is no order " + id);
}
