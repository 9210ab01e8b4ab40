#include "localservice/services/Services.h"

// Told once: the next start is the player's own idea again.
static Reply Opening(Store& store) {
    const auto tapped = store.Get("notification", "tapped");
    if (!tapped) return {};
    store.Remove("notification", "tapped");
    return Reply::Of(*tapped);
}

void AddNotifications(Routes& routes, Store& store) {
    routes.Get("/opening", [&store](const Request&) { return Opening(store); });
}
