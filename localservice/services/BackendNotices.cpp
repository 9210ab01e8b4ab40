#include "localservice/services/Backend.h"

static Json WaitingNotices(Store& store) {
    Json notices = Json::array();
    for (const auto& record : store.All("notice")) notices.push_back({{"id", std::to_string(record.number)}, {"customData", record.value}});
    return notices;
}

// Each is handed out once, to the player who claims it first.
static Json ClaimNotices(Store& store, const Json& ids) {
    Json claimed = Json::array();
    for (const Json& notice : WaitingNotices(store)) {
        if (std::find(ids.begin(), ids.end(), notice["id"]) == ids.end()) continue;
        store.Remove(std::stoll(notice["id"].get<std::string>()));
        claimed.push_back(notice);
    }
    return claimed;
}

void AddBackendNotices(Routes& routes, Store& store) {
    routes.Get("/api/user/notification/datas", ForPlayers(store, [&store](const Request&) { return Reply::Of(WaitingNotices(store)); }));
    routes.Get("/api/user/notification/claim/", ForPlayers(store, [&store](const Request& request) {
                   const Json claimed = ClaimNotices(store, Json::array({request.rest}));
                   return claimed.empty() ? Reply{} : Reply::Of(claimed[0]);
               }));
    routes.Post("/api/user/notification/claims",
                ForPlayers(store, [&store](const Request& request) { return Reply::Of(ClaimNotices(store, request.Body())); }));
}
