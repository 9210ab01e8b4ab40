#include "localservice/Faults.h"
#include "localservice/services/OrderBook.h"
#include "localservice/services/Services.h"
#include "runtime/base/Digest.h"

namespace {
constexpr int unauthorized = 401, forbidden = 403;

// Wraps a route for buyers. Only the digest of a buyer's secret is stored.
Routes::Answer WithBuyerId(std::function<Reply(RecordStore&, const std::string& buyer, const Request&)> answer) {
    return [answer = std::move(answer)](RecordStore& store, const Request& request) {
        if (request.token.empty()) return Reply::Error(unauthorized, "The buyer is missing.");
        return answer(store, Sha256Hex(request.token), request);
    };
}

std::string DisturbPayment(RecordStore& store, Fault mishap) {
    mishap.path = "/store/buy";
    AddFault(store, mishap);
    return "";
}
}  // namespace

void AddTestStore(Routes& routes) {
    routes.Get("/orders", WithBuyerId([](RecordStore& store, const std::string& buyer, const Request&) {
                   return Reply::Of({{"orders", OrderBook(store).OpenOrders(buyer)}});
               }));
    routes.Post("/buy", WithBuyerId([](RecordStore& store, const std::string& buyer, const Request& request) {
                    const Json purchase = request.Body();
                    const OrderBook::Payment payment{buyer, purchase.at("device"), purchase.at("cents")};
                    return Reply::Of({{"order", OrderBook(store).Pay(purchase.at("product"), purchase.at("token"), payment)}});
                }));
    routes.Post("/confirm", WithBuyerId([](RecordStore& store, const std::string& buyer, const Request& request) {
                    const std::string id = request.Body().at("id");
                    if (!OrderBook(store).MayConfirm(buyer, id)) return Reply::Error(forbidden, "The order belongs to another buyer.");
                    OrderBook(store).SetOpen(id, false);
                    return Reply();
                }));
}

std::vector<Command> StoreCommands() {
    return {
        {"orders", "", 0, 0, "lists the orders of the store, oldest first",
         [](RecordStore& store, const Words&) { return Lines(store.All("order"), ""); }},
        {"store-decline", "", 0, 0, "declines the next payment",
         [](RecordStore& store, const Words&) { return DisturbPayment(store, {.reply = Reply::Error(402, "Declined")}); }},
        {"store-wait", "MILLISECONDS", 1, 1, "delays the next payment",
         [](RecordStore& store, const Words& words) { return DisturbPayment(store, {.delay = NumberIn(words[0])}); }},
        {"store-lose-answer", "", 0, 0, "accepts the next payment, but loses the answer",
         [](RecordStore& store, const Words&) { return DisturbPayment(store, {.cut = true}); }},
        {"store-repeat", "ORDER", 1, 1, "returns a closed order again",
         [](RecordStore& store, const Words& words) {
             OrderBook(store).SetOpen(words[0], true);
             return std::string();
         }},
    };
}
