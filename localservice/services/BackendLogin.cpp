#include "localservice/services/Backend.h"
#include "localservice/services/players/Players.h"
#include "runtime/base/Random.h"

// Creates a token for each login. The latest four stay valid, because a player can be logged in with several games.
static std::string NewToken(RecordStore& store, const std::string& player) {
    constexpr size_t keptTokens = 4;
    std::vector<RecordStore::Record> tokens = store.All("token");
    std::erase_if(tokens, [&](const auto& token) { return token.value != player; });
    for (size_t i = 0; i + keptTokens <= tokens.size(); ++i) store.Remove(tokens[i].number);
    const std::string token = Random::Secret(16);
    store.Put("token", token, player);
    return token;
}

static Json LogIn(RecordStore& store, const std::string& appId, const std::string& deviceId, const Json& countryCode, int64_t now) {
    const std::string player = appId + "/" + deviceId;
    const auto known = store.Get("player", player);
    const Json record = known ? *known : Json{{"id", "player-" + std::to_string(store.All("player").size() + 1)}, {"createdAt", now}};
    if (!known) store.Put("player", player, record);
    Json profile = ProfileOf(store, record["id"]);
    profile["countryCode"] = countryCode;
    store.Put("profile", record["id"], profile);
    return WithOverrides(store, "login",
                         {{"accessToken", NewToken(store, player)},
                          {"utcTime", now},
                          {"userId", record["id"]},
                          {"logBatchSize", 10},
                          {"delayTimeSendScore", 20},
                          {"delaySendTimePlay", 0},
                          {"isTest", false},
                          {"isNew", !known},
                          {"allowTracking", true},
                          {"createdAt", record["createdAt"]}});
}

// In MessagePack, request and answer are arrays of values without names, the answer in the order above.
static Reply LogInByArray(RecordStore& store, const Request& request) {
    constexpr size_t countryPlace = 15;
    const Json record = request.Body();
    const Json answer = LogIn(store, record.at(0), record.at(1), record.size() > countryPlace ? record[countryPlace] : "", request.now);
    Json values = Json::array();
    for (const auto& [name, value] : answer.items()) values.push_back(value);
    return Reply::MessagePack(values);
}

static Reply LogInByName(RecordStore& store, const Request& request) {
    const Json record = request.Body();
    return Reply::Of(LogIn(store, record.at("appId"), record.at("deviceId"), record.value("countryCode", ""), request.now));
}

static Reply Configuration(RecordStore& store) {
    return Reply::Of(WithOverrides(store, "config",
                                   {{"environment", 0},
                                    {"data", "{\"maxConfig\":{}}"},
                                    {"enableLogError", false},
                                    {"backgroundInterval", 5000},
                                    {"backgroundIntervalMax", 10000}}));
}

void AddBackendLogin(Routes& routes) {
    routes.Get("/api/config", [](RecordStore& store, const Request&) { return Configuration(store); });
    routes.Post("/api/auth/sdk/login", LogInByArray);
    routes.Post("/api/auth/login", LogInByName);
}
