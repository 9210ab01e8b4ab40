#include <set>

#include "localservice/services/Backend.h"
#include "localservice/services/Services.h"

// Returns whether the token belongs to one of the game's events: the milestones of AdjustController, and the rows of the text "p-tracking".
static bool IsKnownToken(const std::string& token) {
    static const std::set<std::string> tokens{"r2dhn8", "v6cwq3", "b9xte1", "m3rfy7", "h5jnw2", "c8pxk4", "t1wme9", "d7yqr5", "n4kbz6",
                                              "x2vhd8", "e5tcm3", "q7bnx1", "w3gfk9", "lv02st", "lv05st", "lv10st", "rwimpr", "rwsh03",
                                              "rwsh10", "rwiday", "inimpr", "insh03", "iniday", "ret0dy", "ret1dy", "ret7dy"};
    return tokens.contains(token);
}

// Returns where the device came from, only at its first session.
static Reply BeginSession(RecordStore& store, const Request& request) {
    const std::string device = request.Body().at("adid");
    if (store.Get("attributed", device)) return Reply::Of(Json::object());
    store.Put("attributed", device, true);
    return Reply::Of({{"attribution", WithOverrides(store, "attribution", {{"network", "Organic"}, {"trackerName", "Organic"}})}});
}

static Reply TakeAttributionEvents(RecordStore& store, const Request& request) {
    const Json batch = request.Body();
    Json receipts = Json::array();
    for (Json event : batch.at("events")) {
        const std::string token = event.at("name");
        event["sink"] = "attribution";
        store.Append("event", token, event);
        if (token == "ad_revenue") continue;
        receipts.push_back({{"accepted", IsKnownToken(token)},
                            {"adid", batch.at("adid")},
                            {"message", IsKnownToken(token) ? "Event tracked" : "Unknown event token"},
                            {"timestamp", std::to_string(request.now)},
                            {"eventToken", token}});
    }
    return Reply::Of(receipts);
}

void AddAttribution(Routes& routes) {
    routes.Post("/session", BeginSession);
    routes.Post("/events", TakeAttributionEvents);
}
