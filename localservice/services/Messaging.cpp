#include "localservice/services/Services.h"

// Each message is delivered once, to the device that asks first.
static Reply TakePushMessages(RecordStore& store, const Request& request) {
    Json senders = Json::array();
    for (const auto& message : store.All("message")) senders.push_back(message.value);
    store.RemoveAll("message");
    return Reply::Of({{"token", "device-" + request.Query("device")}, {"senders", senders}});
}

// Returned only once, for the start that the message has caused.
static Reply TakeLaunchExtras(RecordStore& store) {
    const Json extras = store.Get("launch", "extras").value_or(Json::object());
    store.Remove("launch", "extras");
    return Reply::Of(extras);
}

void AddMessaging(Routes& routes) {
    routes.Get("/launch", [](RecordStore& store, const Request&) { return TakeLaunchExtras(store); });
    routes.Get("/news", TakePushMessages);
}
