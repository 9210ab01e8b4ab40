#include "backend/VyrApp.h"

#include "backend/DomainHelper.h"
#include "runtime/base/Text.h"

namespace {

struct GetUpdateAppRequest {
    std::string appId;
    int os = 0;
    std::string version;
    std::string lang;
    std::string sdkVersion;
    FIELDS(GetUpdateAppRequest, appId, os, version, lang, sdkVersion)
};

// Runs a callback. If it throws, calls `onError` with status 200.
void Guarded(const VyrClient& client, const VyrApp::ErrorAction& onError, const std::function<void()>& action) {
    try {
        action();
    } catch (const std::exception& error) {
        if (client.AllowLogRuntime()) LogException("VyrApp");
        if (onError) onError(200, error.what());
    }
}

// Sends a report. The answer "1" means success.
void Report(std::string_view path, std::string body, const std::function<void()>& then, const VyrApp::ErrorAction& onError,
            double timeoutSeconds) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    const RequestInfo request{.uri = DomainHelper::MainUrl(path), .method = "POST", .bodyRaw = std::move(body)};
    client->SendRequest<std::string>(
        request,
        [client, then, onError](const std::string& answer) {
            if (answer != "1" && onError) onError(200, "");
            if (answer == "1" && then) Guarded(*client, onError, then);
        },
        onError, false, timeoutSeconds);
}

std::optional<MAXAdFormat> FormatOf(const std::string& name) {
    static const std::array<std::string_view, 7> names{"Banner",   "Interstitial",      "MREC",   "Native",
                                                       "Rewarded", "CollapsibleBanner", "AppOpen"};
    const auto found = std::ranges::find(names, name);
    const std::int64_t number = found != names.end() ? found - names.begin() + 1 : ParseInt(name).value_or(0);
    return number >= 1 && number <= 7 ? std::optional(MAXAdFormat(number)) : std::nullopt;
}

VyrApp::AdUnitIds ReadAdUnitIds(const std::string& answer) {
    VyrApp::AdUnitIds ids;
    const auto json = Json::TryParse(answer);
    if (!json) return ids;
    for (const auto& [name, units] : json->Members())
        if (const auto format = FormatOf(name)) ReadJson(units, ids[*format]);
    return ids;
}

}  // namespace

void VyrApp::GetUpdate(const std::string& lang, std::function<void(const UpdateInfo&)> then, std::function<void()> onNothing,
                       ErrorAction onError) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    const LoginInfo& login = client->GetLoginInfo();
    const std::string body = ToJson(GetUpdateAppRequest{login.appId, login.os, login.version, lang, VyrUtils::GetVyrSDKVersion()});
    const RequestInfo request{.uri = DomainHelper::MainUrl("/api/app/getUpdate"), .method = "POST", .bodyRaw = body};
    client->SendRequest<std::string>(
        request,
        [=](const std::string& answer) {
            if (!answer.empty())
                Guarded(*client, onError, [&] {
                    if (auto info = FromJson<UpdateInfo>(answer); then) then(info);
                });
            else if (onNothing) onNothing();
        },
        onError, false, 2);
}

void VyrApp::SetSDKVersion(const SDKVersion& versions, std::function<void()> then, ErrorAction onError) {
    Report("/api/app/setSDKVersion", ToJson(versions), then, onError, 2);
}

void VyrApp::SetSdkInfo(const std::vector<SdkInfo>& infos, std::function<void()> then, ErrorAction onError) {
    Report("/api/app/setSDKInfo", ToJson(infos), then, onError, 0);
}

void VyrApp::SendSdkInfo(const std::string& name, const std::string& version, const Json& otherData) {
    SetSdkInfo({{name, version, otherData}}, nullptr, nullptr);
}

void VyrApp::GetMaxAdUnitIds(std::function<void(const AdUnitIds&)> then, ErrorAction onError) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    const LoginInfo& login = client->GetLoginInfo();
    const std::string query = "?&appId=" + Http::Encode(login.appId) + "&deviceId=" + Http::Encode(login.deviceId) +
                              "&os=" + std::to_string(login.os) + "&version=" + Http::Encode(login.version);
    client->SendRequest<std::string>(
        {.uri = DomainHelper::MainUrl("/api/app/get-max-adunit-ids" + query)},
        [then](const std::string& answer) { then(ReadAdUnitIds(answer)); },
        [then, onError](std::int64_t status, const std::string& message) {
            then({});
            if (onError) onError(status, message);
        });
}
