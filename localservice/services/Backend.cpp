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

std::vector<Command> BackendCommands() {
    return {
        {"answer", "NAME MEMBERS", 2, 2,
         "changes members of the backend's answer \"config\", \"login\", \"update\", \"ad-units\", \"ads\", \"campaign\" or "
         "\"attribution\", such as "
         "{\"environment\":1}; {} takes all changes back",
         [](Store& store, const Words& words) {
             const Json members = Json::parse(words[1]);
             Json changes = members.empty() ? Json::object() : store.Get("answer", words[0]).value_or(Json::object());
             changes.update(members);
             store.Put("answer", words[0], changes);
             return std::string();
         }},
        {"kill-tokens", "", 0, 0, "logs every player out",
         [](Store& store, const Words&) {
             store.RemoveAll("token");
             return std::string();
         }},
        {"ad-source", "0|1", 1, 1, "says whose advertisements come first: the maker's own (0, as usual) or the mediation's (1)",
         [](Store& store, const Words& words) {
             store.Put("setting", "adSource", std::stoi(words[0]));
             return std::string();
         }},
    };
}
