#include "services/LocalStore.h"

#include <openssl/evp.h>

#include "runtime/base/Device.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/PrivateFiles.h"
#include "runtime/base/Random.h"
#include "services/HttpHelpers.h"

namespace {
constexpr int paymentRequired = 402;
constexpr double secondsToPay = 30;

// Returns no bytes if the text is not hexadecimal.
std::vector<unsigned char> BytesOfHex(const std::string& hex) {
    std::vector<unsigned char> bytes(hex.size() / 2);
    std::size_t length = 0;
    if (!OPENSSL_hexstr2buf_ex(bytes.data(), bytes.size(), &length, hex.c_str(), '\0')) length = 0;
    bytes.resize(length);
    return bytes;
}

template<class T> std::optional<T> ReadAnswer(const HttpAnswer& answer, std::string_view member) {
    const auto json = answer.IsSuccess() ? Json::TryParse(answer.body) : std::nullopt;
    if (!json || !json->Find(member)) return {};
    T value;
    ReadJson((*json)[member], value);
    return value;
}

HttpRequest PostOrder(std::string url, std::string order) {
    HttpRequest request = JsonPost(std::move(url), std::move(order));
    request.timeoutSeconds = secondsToPay;
    return request;
}
}

std::string LocalStore::BuyerSecret() {
    constexpr std::string_view file = "store_buyer";
    if (PrivateFiles::Read(file).empty()) PrivateFiles::Write(file, Random::Secret());
    return PrivateFiles::Read(file);
}

HttpRequest LocalStore::WithBuyerSecret(HttpRequest request) {
    request.headers.emplace_back("Authorization", "Bearer " + BuyerSecret());
    return request;
}

void LocalStore::Open(std::vector<StoreProduct> offered, Sheet newSheet) {
    products = std::move(offered);
    sheet = std::move(newSheet);
}

std::optional<long> LocalStore::CentsOf(const std::string& product) const {
    const auto found = std::ranges::find(products, product, &StoreProduct::id);
    return found == products.end() ? std::nullopt : std::optional(std::lround(found->price * 100));
}

std::string LocalStore::PriceOf(const std::string& product) const {
    const auto cents = CentsOf(product);
    if (!cents) return "";
    return "$" + std::to_string(*cents / 100) + (*cents % 100 < 10 ? ".0" : ".") + std::to_string(*cents % 100);
}

void LocalStore::Price(const std::string& product, std::function<void(const std::string&)> then) {
    MainThread::Post([then = std::move(then), price = PriceOf(product)] { then(price); });
}

void LocalStore::FetchPublicKey(std::function<void(bool)> then) {
    if (!publicKey.empty()) return then(true);
    Http::Send({.url = address + "/key"}, [self = Handle(this), then = std::move(then)](const HttpAnswer& answer) {
        if (!self) return;
        self->publicKey = ReadAnswer<std::string>(answer, "key").value_or(self->publicKey);
        then(!self->publicKey.empty());
    });
}

void LocalStore::Buy(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then) {
    const std::string price = PriceOf(product);
    if (price.empty() || BuyerSecret().empty()) return MainThread::Post([then] { then({.kind = StoreAnswer::Kind::Declined}); });
    sheet(product, price, [this, product, token, then](bool buys) {
        if (!buys) return then({.kind = StoreAnswer::Kind::Cancelled});
        FetchPublicKey([this, product, token, then](bool ok) { ok ? Pay(product, token, then) : then({}); });
    });
}

void LocalStore::Pay(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then) {
    const Json purchase =
        Json::Object{{"product", product}, {"token", token}, {"device", Device::Id()}, {"cents", CentsOf(product).value_or(0)}};
    Http::Send(WithBuyerSecret(PostOrder(address + "/buy", purchase.ToText())), [then = std::move(then)](const HttpAnswer& answer) {
        if (const auto order = ReadAnswer<StoreOrder>(answer, "order")) then({StoreAnswer::Kind::Paid, *order});
        else then({.kind = answer.status == paymentRequired ? StoreAnswer::Kind::Declined : StoreAnswer::Kind::Unreachable});
    });
}

void LocalStore::OpenOrders(std::function<void(std::optional<std::vector<StoreOrder>>)> then) {
    FetchPublicKey([this, then = std::move(then)](bool ok) {
        if (!ok) return then({});
        Http::Send(WithBuyerSecret({.url = address + "/orders"}),
                   [then](const HttpAnswer& answer) { then(ReadAnswer<std::vector<StoreOrder>>(answer, "orders")); });
    });
}

void LocalStore::Confirm(const StoreOrder& order, std::function<void(bool)> then) {
    Http::Send(WithBuyerSecret(PostOrder(address + "/confirm", ToJson(order))),
               [then = std::move(then)](const HttpAnswer& answer) { then(answer.IsSuccess()); });
}

bool LocalStore::IsGenuine(const StoreOrder& order) const {
    const std::vector<unsigned char> keyBytes = BytesOfHex(publicKey), signature = BytesOfHex(order.signature);
    const std::string text = order.id + '\n' + order.product + '\n' + order.token;
    const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(
        EVP_PKEY_new_raw_public_key(EVP_PKEY_ED25519, nullptr, keyBytes.data(), keyBytes.size()), EVP_PKEY_free);
    const std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> check(EVP_MD_CTX_new(), EVP_MD_CTX_free);
    return key && EVP_DigestVerifyInit(check.get(), nullptr, nullptr, nullptr, key.get()) == 1 &&
           EVP_DigestVerify(check.get(), signature.data(), signature.size(), reinterpret_cast<const unsigned char*>(text.data()),
                            text.size()) == 1;
}
