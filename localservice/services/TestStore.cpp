#include "localservice/services/OrderBook.h"
#include "localservice/services/Services.h"

void AddTestStore(Routes& routes, Store& store) {
    routes.Get("/key", [&store](const Request&) { return Reply::Of({{"key", OrderBook(store).PublicKey()}}); });
    routes.Get("/orders", [&store](const Request&) { return Reply::Of({{"orders", OrderBook(store).OpenOrders()}}); });
    routes.Post("/buy", [&store](const Request& request) {
        const Json wish = request.Body();
        return Reply::Of({{"order", OrderBook(store).Pay(wish.at("product"), wish.at("token"), {wish.at("device"), wish.at("cents")})}});
    });
    routes.Post("/confirm", [&store](const Request& request) {
        OrderBook(store).SetOpen(request.Body().at("id"), false);
        return Reply();
    });
}
