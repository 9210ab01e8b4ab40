#include "backend/VyrUser.h"

#include "backend/DomainHelper.h"
#include "runtime/base/Preferences.h"

static constexpr const char* tokenKey = "vyr_fcm_token";

// --- Writes that must not be lost ---

struct WaitingWrites {
    std::deque<RequestInfo> requests;
    RoutineHandle sender;
};
static PerRun<WaitingWrites> waiting;

static bool CanSend(const VyrClient& client) { return client.IsLoggedIn() && Http::IsReachable(); }

static Routine SendWaiting(VyrClient* client) {
    while (!waiting->requests.empty()) {
        co_await Until([client] { return CanSend(*client); });
        const auto answered = std::make_shared<bool>(false);
        client->SendRequest<std::string>(
            waiting->requests.front(), [answered](const std::string&) { *answered = true; },
            [answered](std::int64_t, const std::string&) { *answered = true; }, true);
        waiting->requests.pop_front();
        co_await Until([answered] { return *answered; });
    }
}

static void SendLater(VyrClient& client, RequestInfo request) {
    waiting->requests.push_back(std::move(request));
    if (!waiting->sender) waiting->sender = client.StartRoutine(SendWaiting(&client));
}

static RequestInfo Write(std::string_view path, const Json::Object& members) {
    return {.uri = DomainHelper::MainUrl(path), .method = "POST", .bodyRaw = Json(members).ToText()};
}

// --- The profile ---

static std::string NameOf(PropertyPreset preset) {
    static constexpr std::array names{"name",     "avatar",   "facebookId", "email",      "firebaseId", "lang",
                                      "userType", "fcmToken", "scene",      "deviceName", "vyrid",      "receiveData"};
    return names.at(std::size_t(preset));
}

// What other players see must not hold a '|'.
static bool IsAllowed(const Property& property) {
    const bool isShown = property.name == PropertyPreset::name || property.name == PropertyPreset::avatar;
    if (!isShown || property.value.find('|') == std::string::npos) return true;
    LogError("Invalid character in " + property.value);
    return false;
}

void VyrUser::SetUserProperties(const std::vector<Property>& properties) {
    std::map<std::string, std::string> latest;
    for (const Property& property : properties) {
        if (property.name == PropertyPreset::fcmToken) Preferences::SetText(tokenKey, property.value);
        if (IsAllowed(property)) latest[NameOf(property.name)] = property.value;
    }
    VyrClient* client = VyrClient::GetInstance();
    if (client && !latest.empty()) SendLater(*client, Write("/api/user/set", {latest.begin(), latest.end()}));
}

std::string VyrUser::GetFcmToken() { return Preferences::GetText(tokenKey); }

void VyrUser::SetFcmToken(const std::string& fcmToken, std::function<void()> then, ErrorAction onError) {
    const auto fail = [&](const char* why) {
        if (onError) onError(200, why);
    };
    if (fcmToken.empty()) return fail("FcmToken is null or empty");
    Preferences::SetText(tokenKey, fcmToken);
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return fail("Vyr is null");
    RequestInfo request = Write("/api/user/set/fcmtoken", {{"fcmToken", fcmToken}});
    if (!CanSend(*client)) {
        SendLater(*client, std::move(request));
        return fail("Vyr is unauthorized");
    }
    client->SendRequest<std::string>(
        std::move(request),
        [then = std::move(then)](const std::string&) {
            if (then) then();
        },
        std::move(onError), true);
}

// --- Where the player came from ---

static void Tell(const std::string& query, VyrUser::ErrorAction onError) {
    if (VyrClient* client = VyrClient::GetInstance())
        client->SendRequest<std::string>({.uri = DomainHelper::MainUrl("/api/user/update/" + query)}, nullptr, std::move(onError), true);
}

void VyrUser::UpdateInstallChannel(const std::string& installChannel, const std::string& userClassify, ErrorAction onError) {
    Tell("install-channel?installChannel=" + Http::Encode(installChannel) + "&userClassify=" + Http::Encode(userClassify),
         std::move(onError));
}

void VyrUser::UpdateUATracking(const std::string& installChannel, const std::string& campaign, const std::string& userClassify,
                               ErrorAction onError) {
    Tell("ua-tracking?installChannel=" + Http::Encode(installChannel) + "&campaign=" + Http::Encode(campaign) +
             "&userClassify=" + Http::Encode(userClassify),
         std::move(onError));
}
