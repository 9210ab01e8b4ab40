/*
 * Reads and writes the player's profile, custom data, invitations, push token and installation
 * origin. Profile and custom data writes join a queue that one routine empties in order once
 * requests can be sent, so they may be made before the login. Reads and origin reports bypass that
 * queue. The push token is also kept in a private file, so it can be read back without the
 * backend.
 */
#include "backend/VyrUser.h"

#include "backend/DomainHelper.h"
#include "backend/player/UriExtension.h"
#include "runtime/base/PrivateFiles.h"

static constexpr const char* tokenFile = "vyr_fcm_token";

// --- Queued writes ---

struct WaitingWrites {
    // Oldest first. The queue lives in memory only, so writes still waiting when the game ends are
    // not kept here.
    std::deque<RequestInfo> requests;
    RoutineHandle sender;
};
static PerRun<WaitingWrites> waiting;

// Sends one request at a time and checks the queue again after each, so writes added meanwhile are
// sent by the same routine.
static Routine SendWaiting(VyrClient* client) {
    while (!waiting->requests.empty()) {
        // Wait only if necessary: while the game closes, there are no more frames.
        if (!PlayerRequest::CanSend(*client)) co_await Until([client] { return PlayerRequest::CanSend(*client); });
        // Taken out of the queue before the wait, as SendLater may add to it in the meantime. A
        // request that fails is not put back.
        RequestInfo oldest = std::move(waiting->requests.front());
        waiting->requests.pop_front();
        co_await PlayerRequest::SendAndWait(std::move(oldest));
    }
}

// Without a client the write is dropped.
static void SendLater(RequestInfo request) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    waiting->requests.push_back(std::move(request));
    // A second sender would let writes overtake each other, and an older value could then replace
    // a newer one.
    if (!waiting->sender) waiting->sender = client->StartRoutine(SendWaiting(client));
}

static RequestInfo Write(std::string_view path, const Json::Object& members) {
    return {.uri = DomainHelper::MainUrl(path), .method = "POST", .bodyRaw = Json(members).ToText()};
}

// --- The profile ---

static std::string NameOf(PropertyPreset preset) {
    // Indexed by the enum's value, so the order must match PropertyPreset. A value of 12 or more
    // makes at() throw.
    static constexpr std::array names{"name",     "avatar",   "facebookId", "email",      "firebaseId", "lang",
                                      "userType", "fcmToken", "scene",      "deviceName", "vyrid",      "receiveData"};
    return names.at(std::size_t(preset));
}

// Names and avatars must not contain '|', the separator in rankings.
static bool IsAllowed(const std::string& name, const Json& value) {
    // Other properties may contain the separator: "a|b" is refused as a name but accepted as a
    // deviceName.
    if (name.empty()) LogError("Property name is null or empty!!");
    else if ((name == "name" || name == "avatar") && value.AsText().find('|') != std::string::npos)
        LogError("Invalid character in " + value.AsText());
    else return true;
    return false;
}

void VyrUser::SetUserProperties(const std::vector<Property>& properties) {
    // The token is stored on the device even if there is no client to queue the write.
    if (const auto token = std::ranges::find(properties, PropertyPreset::fcmToken, &Property::name); token != properties.end())
        SaveFcmToken(token->value.AsText());
    // For a property listed twice the later value wins: lang "en" followed by lang "vi" sends only
    // "vi".
    std::map<std::string, Json> latest;
    for (const Property& property : properties) latest[NameOf(property.name)] = property.value;
    SetUserPropertiesByName(latest);
}

void VyrUser::SetUserPropertiesByName(const std::map<std::string, Json>& properties) {
    // A refused property is left out and the rest are still sent. If none remain, there is no
    // request.
    Json::Object allowed;
    for (const auto& [name, value] : properties)
        if (IsAllowed(name, value)) allowed.emplace_back(name, value);
    if (!allowed.empty()) SendLater(Write("/api/user/set", allowed));
}

void VyrUser::SetCustomData(const std::map<std::string, Json>& parameters) {
    std::map<std::string, Json> named = parameters;
    // Drops an entry without a key. Unlike profile properties, an empty set is still sent.
    named.erase("");
    SetCustomData(ToJson(named));
}

// Takes the text as it is, without checking that it is valid JSON.
void VyrUser::SetCustomData(std::string jsonData) {
    SendLater(PlayerRequest::Post(DomainHelper::MainUrl("/api/user/set/custom/data"), std::move(jsonData)));
}

void VyrUser::GetProperties(const std::vector<PropertyPreset>& fields, TextAction onSuccess, ErrorAction onError) {
    std::vector<std::string> names;
    for (const PropertyPreset field : fields) names.push_back(NameOf(field));
    PlayerRequest::Send({DomainHelper::MainUrl("/api/user/properties?fields=" + PlayerRequest::ListOf(names))}, std::move(onSuccess),
                        std::move(onError));
}

void VyrUser::GetProperties(std::function<void(UserProperties)> onSuccess, ErrorAction onError) {
    const auto read = [](const std::string& answer) {
        // Throws instead of returning a default record, so that a missing profile is not mistaken
        // for a blank one.
        if (answer.empty()) throw std::runtime_error("Not Found Data");
        return FromJson<UserProperties>(answer);
    };
    // Passes an empty field list and parses the answer of the text overload. The error action is
    // needed twice: for reading the answer and for the request itself.
    GetProperties({}, PlayerRequest::Guarded(PlayerRequest::Reading(read, std::move(onSuccess)), onError), onError);
}

void VyrUser::GetCustomData(const std::vector<std::string>& keys, TextAction onSuccess, ErrorAction onError) {
    PlayerRequest::Send({DomainHelper::MainUrl("/api/user/get/custom/data?keys=" + PlayerRequest::ListOf(keys))}, std::move(onSuccess),
                        std::move(onError));
}

// --- Friends ---

void VyrUser::GetInviteCode(TextAction onComplete) {
    const auto inCapitals = [](std::string code) {
        // The cast matters because toupper is undefined for negative values, which a plain char
        // may hold.
        for (char& letter : code) letter = char(std::toupper(static_cast<unsigned char>(letter)));
        return code;
    };
    PlayerRequest::Ask({DomainHelper::GameUrl("/api/user/inviteCode")}, inCapitals, std::move(onComplete), {});
}

void VyrUser::GetInviteCount(std::function<void(int)> onComplete) {
    PlayerRequest::Send({DomainHelper::GameUrl("/api/user/inviteCount")}, [onComplete = std::move(onComplete)](const std::string& answer) {
        // The answer must be a whole number that fits an int. For "3000000000" or other text,
        // onComplete is not called.
        if (const auto count = ParseInt(Trim(answer)); count && std::in_range<int>(*count) && onComplete) onComplete(int(*count));
    });
}

void VyrUser::GetInviteLink(TextAction onComplete) {
    PlayerRequest::Send({DomainHelper::GameUrl("/api/user/inviteLink")}, std::move(onComplete));
}

void VyrUser::GetInviteReferrerCode(TextAction onComplete) {
    // Goes through GetInviteCode, so the overload that takes a code receives it in capitals.
    GetInviteCode(PlayerRequest::Reading([](const std::string& code) { return GetInviteReferrerCode(code); }, std::move(onComplete)));
}

// --- Push messages ---

void VyrUser::SaveFcmToken(std::string_view fcmToken) { PrivateFiles::Write(tokenFile, fcmToken); }
std::string VyrUser::GetFcmToken() { return PrivateFiles::Read(tokenFile); }

void VyrUser::SetFcmToken(const std::string& fcmToken, std::function<void()> then, ErrorAction onError) {
    // May capture by reference, as it is only called before this method returns.
    const auto fail = [&](const char* why) {
        if (onError) onError(200, why);
    };
    if (fcmToken.empty()) return fail("FcmToken is null or empty");
    // Saved before the client is looked up, so GetFcmToken can return it even if sending is
    // impossible.
    SaveFcmToken(fcmToken);
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return fail("Vyr is null");
    RequestInfo request = Write("/api/user/set/fcmtoken", {{"fcmToken", fcmToken}});
    if (!PlayerRequest::CanSend(*client)) {
        // The token is queued and still reported as an error. Here onError means "not sent yet",
        // and `then` is not called when the queued write succeeds later.
        SendLater(std::move(request));
        return fail("Vyr is unauthorized");
    }
    client->SendRequest<std::string>(
        std::move(request),
        [then = std::move(then)](const std::string&) {
            if (then) then();
        },
        std::move(onError), true);
}

// --- Origin of the installation ---

static void ReportOrigin(const std::string& query, VyrUser::ErrorAction onError) {
    // The query holds the end of the path as well as the parameters, so callers must encode the
    // values themselves.
    PlayerRequest::Send({DomainHelper::MainUrl("/api/user/update/" + query)}, nullptr, std::move(onError));
}

void VyrUser::UpdateInstallChannel(const std::string& installChannel, const std::string& userClassify, ErrorAction onError) {
    // Encoded so that an '&' in a channel or group does not begin another parameter.
    ReportOrigin("install-channel?installChannel=" + Http::Encode(installChannel) + "&userClassify=" + Http::Encode(userClassify),
                 std::move(onError));
}

void VyrUser::UpdateUATracking(const std::string& installChannel, const std::string& campaign, const std::string& userClassify,
                               ErrorAction onError) {
    ReportOrigin("ua-tracking?installChannel=" + Http::Encode(installChannel) + "&campaign=" + Http::Encode(campaign) +
                     "&userClassify=" + Http::Encode(userClassify),
                 std::move(onError));
}

void VyrUser::LogInstallReferrer(std::string_view referrer) {
    if (!referrer.empty()) PlayerRequest::Send({DomainHelper::MainUrl("/api/user/log/referrer?referrer=" + std::string(referrer))});
}

std::string VyrUser::GetReferrer(std::string_view link) { return UriExtension::GetQueryParamValue(link, "referrer").value_or(""); }

void VyrUser::SendDeepLink(std::string_view deepLink) {
    static PerRun<bool> sendDeepLink;
    const VyrClient* client = VyrClient::GetInstance();
    // The exchange comes last so that the flag is set only when a link is really passed on. A call
    // with an empty link or before the login does not use up the one report per run.
    if (deepLink.empty() || !client || !client->IsLoggedIn() || std::exchange(*sendDeepLink, true)) return;
    LogInstallReferrer(UriExtension::GetQuery(deepLink));
}
