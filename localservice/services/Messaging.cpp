#include "localservice/services/Services.h"

// Each message is delivered once, to the device that asks first.
static Reply News(Store& store, const Request& request) {
    Json senders = Json::array();
    for (const auto& message : store.All("message")) senders.push_back(message.value);
    store.RemoveAll("message");
    return Reply::Of({{"token", "device-" + request.Query("device")}, {"senders", senders}});
}

void AddMessaging(Routes& routes, Store& store) {
    routes.Get("/news", [&store](const Request& request) { return News(store, request); });
}
