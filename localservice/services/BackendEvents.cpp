#include "localservice/services/Backend.h"

static void Keep(RecordStore& store, const std::string& name, const Json& parameters) {
    store.Append("event", name, {{"sink", "backend"}, {"name", name}, {"parameters", parameters}});
}

// The MessagePack form is [[name, [[parameter, value], ..]], ..].
static Reply TakeArrays(RecordStore& store, const Request& request) {
    store.Transaction([&] {
        for (const Json& event : request.Body()) {
            Json parameters = Json::object();
            for (const Json& parameter : event.at(1)) parameters[parameter.at(0).get<std::string>()] = parameter.at(1);
            Keep(store, event.at(0), parameters);
        }
    });
    return {};
}

static Reply TakeObjects(RecordStore& store, const Request& request) {
    store.Transaction([&] {
        for (const Json& event : request.Body()) Keep(store, event.at("eventName"), event.at("parameters"));
    });
    return {};
}

void AddBackendEvents(Routes& routes) {
    routes.Post("/api/analytic/log/event/batch", RequireLogin(TakeArrays));
    routes.Post("/api/analytic/log/eventbatch", RequireLogin(TakeObjects));
    routes.Get("/api/analytic/log/sessiontime", RequireLogin([](RecordStore&, const Request&) { return Reply{}; }));
}
