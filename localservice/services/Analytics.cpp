#include "localservice/services/Services.h"

// A batch is [{"name": .., "parameters": {name: text or number}}], in the order of play.
static Reply TakeEvents(RecordStore& store, const Request& request) {
    store.Transaction([&] {
        for (const Json& event : request.Body())
            store.Append("event", event.at("name"),
                         {{"sink", "analytics"}, {"name", event.at("name")}, {"parameters", event.at("parameters")}});
    });
    return {};
}

static Reply TakeProperties(RecordStore& store, const Request& request) {
    const Json properties = request.Body();
    for (const auto& [name, value] : properties.items()) store.Put("property", name, value);
    return {};
}

void AddAnalytics(Routes& routes) {
    routes.Post("/events", TakeEvents);
    routes.Post("/properties", TakeProperties);
}
