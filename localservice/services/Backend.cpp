#include "localservice/services/Backend.h"

#include "localservice/services/Services.h"
#include "localservice/services/players/Players.h"

void AddBackend(Routes& routes, Store& store) {
    AddBackendLogin(routes, store);
    AddBackendApp(routes, store);
    AddBackendAds(routes, store);
    AddBackendEvents(routes, store);
    AddProfiles(routes, store);
    AddMail(routes, store);
    AddNotices(routes, store);
    AddRankings(routes, store);
}

Json WithOrders(Store& store, const std::string& answer, Json usual) {
    if (const auto changes = store.Get("answer", answer)) usual.update(*changes);
    return usual;
}

Routes::Answer ForPlayers(Store& store, Routes::Answer answer) {
    return [&store, answer = std::move(answer)](const Request& request) {
        if (!store.Get("token", request.token)) return Reply::Error(401, "Unauthorized");
        return answer(request);
    };
}
