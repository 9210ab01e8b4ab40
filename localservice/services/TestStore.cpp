#include "localservice/Secrets.h"
#include "localservice/services/OrderBook.h"
#include "localservice/services/Services.h"

namespace {
constexpr int unauthorized = 401, forbidden = 403;

// What a buyer may ask. The store keeps only the digest of the secret.
Routes::Answer AsBuyer(std::function<Reply(const std::string& buyer, const Request&)> answer) {
    return [answer = std::move(answer)](const Request& request) {
        if (request.token.empty()) return Reply::Error(unauthorized, "Who is buying?");
        return answer(DigestOf(request.token), request);
    };
}
}  // namespace

void AddTestStore(Routes& routes, Store& store) {
    routes.Get("/key", [&store](const Request&) { return Reply::Of({{"key", OrderBook(store).PublicKey()}}); });
    routes.Get("/orders", AsBuyer([&store](const std::string& buyer, const Request&) {
                   return Reply::Of({{"orders", OrderBook(store).OpenOrders(buyer)}});
               }));
    routes.Post("/buy", AsBuyer([&store](const std::string& buyer, const Request& request) {
                    const Json wish = request.Body();
                    const OrderBook::Payment payment{buyer, wish.at("device"), wish.at("cents")};
                    return Reply::Of({{"order", OrderBook(store).Pay(wish.at("product"), wish.at("token"), payment)}});
                }));
    routes.Post("/confirm", AsBuyer([&store](const std::string& buyer, const Request& request) {
                    const std::string id = request.Body().at("id");
                    if (!OrderBook(store).MayConfirm(buyer, id)) return Reply::Error(forbidden, "It is not your order.");
                    OrderBook(store).SetOpen(id, false);
                    return Reply();
                }));
}
