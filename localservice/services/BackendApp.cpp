#include "localservice/services/Backend.h"

// The answer is empty if no update is needed.
static Reply Update(RecordStore& store) {
    const Json update = WithOverrides(store, "update", Json::object());
    return update.empty() ? Reply{} : Reply::Of(update);
}

static Reply Done(RecordStore&, const Request&) { return {200, "1", "text/plain"}; }

void AddBackendApp(Routes& routes) {
    routes.Get("/api/time/utctime",
               [](RecordStore&, const Request& request) { return Reply{200, std::to_string(request.now), "text/plain"}; });
    routes.Post("/api/app/getUpdate", [](RecordStore& store, const Request&) { return Update(store); });
    routes.Post("/api/app/setSDKInfo", Done);
    routes.Post("/api/app/setSDKVersion", Done);
    routes.Get("/api/app/get-max-adunit-ids", [](RecordStore& store, const Request&) {
        return Reply::Of(WithOverrides(store, "ad-units", {{"Rewarded", {"rewarded-1"}}, {"Interstitial", Json::array()}}));
    });
    routes.Post("/api/tester/check/", RequireLogin(Done));
}
