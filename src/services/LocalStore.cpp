/*
 * Implements the store with HTTP requests to the service. Buy shows the sheet, Pay sends the order
 * if the player agrees, and the answer is turned into one of the four kinds of StoreAnswer.
 * Orders, purchases and confirmations carry the same buyer secret, which ties them together across
 * runs. Prices come from the products passed to Open, so nothing can be bought before that call.
 */
#include "services/LocalStore.h"

#include "runtime/base/Device.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/PrivateFiles.h"
#include "runtime/base/Random.h"
#include "services/HttpHelpers.h"

namespace {
constexpr int paymentRequired = 402;
constexpr double secondsToPay = 30;

// Returns nothing if the request failed, the body is not JSON or the member is missing. An empty
// list of orders is therefore different from a failed request.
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
    // The secret is read back from the file after writing, not returned directly, so a failed
    // write shows up as an empty secret.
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
    // Rounds, because a float price can lie just below the cent: 4.99 times 100 gives about
    // 498.99997, which would be cut to 498.
    return found == products.end() ? std::nullopt : std::optional(std::lround(found->price * 100));
}

std::string LocalStore::PriceOf(const std::string& product) const {
    const auto cents = CentsOf(product);
    if (!cents) return "";
    // Cents below 10 need a leading zero: 499 becomes "$4.99", and 1205 becomes "$12.05".
    return "$" + std::to_string(*cents / 100) + (*cents % 100 < 10 ? ".0" : ".") + std::to_string(*cents % 100);
}

void LocalStore::Price(const std::string& product, std::function<void(const std::string&)> then) {
    // The price is looked up now and only the callback is postponed, so a later Open does not
    // change it.
    MainThread::Post([then = std::move(then), price = PriceOf(product)] { then(price); });
}

void LocalStore::Buy(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then) {
    const std::string price = PriceOf(product);
    // Declines before the sheet appears, so the player is not asked to pay for an unknown product,
    // or for an order that could not be found again without a saved secret.
    if (price.empty() || BuyerSecret().empty()) return MainThread::Post([then] { then({.kind = StoreAnswer::Kind::Declined}); });
    // The sheet may answer much later and uses `this`, so the store must exist until then.
    sheet(product, price, [this, product, token, then](bool buys) {
        if (buys) Pay(product, token, then);
        else then({.kind = StoreAnswer::Kind::Cancelled});
    });
}

void LocalStore::Pay(const std::string& product, const std::string& token, std::function<void(const StoreAnswer&)> then) {
    const Json purchase =
        Json::Object{{"product", product}, {"token", token}, {"device", Device::Id()}, {"cents", CentsOf(product).value_or(0)}};
    Http::Send(WithBuyerSecret(PostOrder(address + "/buy", purchase.ToText())), [then = std::move(then)](const HttpAnswer& answer) {
        // Only status 402 counts as a refusal. Any other answer without a readable order, even a
        // successful one, leaves open whether the payment went through, so it is reported as
        // Unreachable.
        if (const auto order = ReadAnswer<StoreOrder>(answer, "order")) then({StoreAnswer::Kind::Paid, *order});
        else then({.kind = answer.status == paymentRequired ? StoreAnswer::Kind::Declined : StoreAnswer::Kind::Unreachable});
    });
}

void LocalStore::OpenOrders(std::function<void(std::optional<std::vector<StoreOrder>>)> then) {
    Http::Send(WithBuyerSecret({.url = address + "/orders"}),
               [then = std::move(then)](const HttpAnswer& answer) { then(ReadAnswer<std::vector<StoreOrder>>(answer, "orders")); });
}

void LocalStore::Confirm(const StoreOrder& order, std::function<void(bool)> then) {
    Http::Send(WithBuyerSecret(PostOrder(address + "/confirm", ToJson(order))),
               [then = std::move(then)](const HttpAnswer& answer) { then(answer.IsSuccess()); });
}
