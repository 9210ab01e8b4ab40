#include "localservice/services/Services.h"

// Returns the first entry of a list, and removes it unless it is the last one.
static Json TakeNext(Json& list) {
    const Json next = list.at(0);
    if (list.size() > 1) list.erase(0);
    return next;
}

// Loads an advertisement as the operator has planned it for the unit. Without a plan, there always is one.
static Reply LoadUnit(RecordStore& store, const std::string& unit) {
    Json orders{{"loads", {"fill"}}, {"revenues", {0.01}}, {"loadSeconds", 0.5}, {"keepsSeconds", 3600}, {"watchSeconds", 5}};
    if (const auto given = store.Get("adunit", unit)) orders.update(*given);
    const std::string outcome = TakeNext(orders["loads"]);
    const Json revenue = outcome == "none" ? Json() : TakeNext(orders["revenues"]);
    store.Put("adunit", unit, orders);
    if (outcome == "none") return {204, "", "text/plain"};
    return Reply::Of({{"network", "Test Network"},
                      {"revenue", revenue},
                      {"loadSeconds", orders["loadSeconds"]},
                      {"keepsSeconds", orders["keepsSeconds"]},
                      {"watchSeconds", orders["watchSeconds"]},
                      {"failsToDisplay", outcome == "broken"},
                      {"link", "https://example.com/test-network"}});
}

void AddMediation(Routes& routes) {
    routes.Get("/init", [](RecordStore&, const Request&) { return Reply::Of({{"countryCode", "US"}}); });
    routes.Get("/load", [](RecordStore& store, const Request& request) { return LoadUnit(store, request.Query("unit")); });
    routes.Post("/impression", [](RecordStore& store, const Request& request) {
        store.Append("impression", "mediation", request.Body());
        return Reply{};
    });
    routes.Post("/parameter", [](RecordStore&, const Request&) { return Reply{}; });  // only appears in the list of requests
}

static std::string PlanUnit(RecordStore& store, const Words& words) {
    const Json plan = Json::parse(words[1]);
    ExpectMembers(plan, {"loads", "revenues", "loadSeconds", "keepsSeconds", "watchSeconds"});
    for (const char* list : {"loads", "revenues"})
        if (plan.contains(list)) (void)plan[list].at(0);  // throws if the list is empty
    for (const Json& load : plan.value("loads", Json::array())) ExpectOneOf(load, {"fill", "none", "broken"});
    store.Put("adunit", words[0], plan);
    return "";
}

std::vector<Command> MediationCommands() {
    return {
        {"ad-unit", "UNIT MEMBERS", 2, 2,
         "sets the results of an ad unit's loads, such as "
         "{\"loads\":[\"none\",\"broken\",\"fill\"],\"revenues\":[0.02],\"loadSeconds\":3}; the last "
         "entry of a list repeats",
         PlanUnit},
        {"impressions", "[SOURCE]", 0, 1, "lists the last ads that were shown, of \"mediation\" or \"inhouse\"",
         [](RecordStore& store, const Words& words) { return Lines(store.All("impression"), WordAt(words, 0)); }},
    };
}
