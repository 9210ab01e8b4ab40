#include "localservice/services/Backend.h"

#include <ranges>

#include "localservice/services/Services.h"
#include "localservice/services/players/Players.h"

void AddBackend(Routes& routes) {
    AddBackendLogin(routes);
    AddBackendApp(routes);
    AddBackendAds(routes);
    AddBackendEvents(routes);
    AddProfiles(routes);
    AddMail(routes);
    AddNotices(routes);
    AddRankings(routes);
}

Json WithOverrides(RecordStore& store, const std::string& answer, Json usual) {
    if (const auto changes = store.Get("answer", answer)) usual.update(*changes);
    return usual;
}

Routes::Answer RequireLogin(Routes::Answer answer) {
    return [answer = std::move(answer)](RecordStore& store, const Request& request) {
        if (!store.Get("token", request.token)) return Reply::Error(401, "Unauthorized");
        return answer(store, request);
    };
}

// The members that the game reads from each answer. "values" can have any.
static const std::map<std::string, std::vector<std::string>> membersOfAnswers{
    {"config", {"environment", "data", "enableLogError", "domains", "backgroundInterval", "backgroundIntervalMax"}},
    {"login",
     {"accessToken", "utcTime", "userId", "logBatchSize", "delayTimeSendScore", "delaySendTimePlay", "isTest", "isNew", "allowTracking",
      "createdAt"}},
    {"update", {"forceUpdate", "version", "message", "link"}},
    {"ad-units", {"Banner", "Interstitial", "MREC", "Native", "Rewarded", "CollapsibleBanner", "AppOpen"}},
    {"ads", {"fileLimitCount", "enableFirstRequestAds"}},
    {"campaign", {"id", "ads", "pknId"}},
    {"attribution",
     {"network", "adgroup", "campaign", "creative", "clickLabel", "trackerName", "trackerToken", "costType", "costAmount", "costCurrency",
      "fbInstallReferrer"}},
    {"values", {}}};

static std::string ChangeAnswer(RecordStore& store, const Words& words) {
    const std::string& name = words[0];
    const Json members = Json::parse(words[1]);
    const auto names = std::views::keys(membersOfAnswers);
    ExpectOneOf(name, {names.begin(), names.end()});
    if (name != "values") ExpectMembers(members, membersOfAnswers.at(name));
    Json changes = members.empty() ? Json::object() : store.Get("answer", name).value_or(Json::object());
    changes.update(members);
    store.Put("answer", name, changes);
    return "";
}

std::vector<Command> BackendCommands() {
    return {
        {"answer", "NAME MEMBERS", 2, 2,
         "changes members of the backend's answer \"config\", \"login\", \"update\", \"ad-units\", \"ads\", \"campaign\" or "
         "\"attribution\", such as "
         "{\"environment\":1}; {} removes all changes",
         ChangeAnswer},
        {"kill-tokens", "", 0, 0, "logs every player out",
         [](RecordStore& store, const Words&) {
             store.RemoveAll("token");
             return std::string();
         }},
        {"ad-source", "0|1", 1, 1, "sets which ads are shown first: the in-house ones (0, default) or those of the mediation (1)",
         [](RecordStore& store, const Words& words) {
             store.Put("setting", "adSource", NumberIn(words[0], 0, 1));
             return std::string();
         }},
    };
}
