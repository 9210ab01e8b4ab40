/*
 * Fetches one configuration value by key, together with the app id, system and version from the
 * login data. Checks that fail before sending call onError at once; later failures arrive through
 * the request's callbacks.
 */
#include "backend/player/VyrRemoteConfig.h"

#include "backend/DomainHelper.h"

std::string VyrRemoteConfig::GetRemoteConfigUrl() { return DomainHelper::MainUrl("/api/app/get-app-remote-config"); }

void VyrRemoteConfig::GetValue(std::string_view key, std::function<void(const Json&)> then, ErrorAction onError) {
    constexpr double timeoutSeconds = 5;
    // An empty function replaces a missing onError, so the paths below can call fail without a
    // check.
    const ErrorAction fail = onError ? onError : [](std::int64_t, const std::string&) {};
    VyrClient* client = VyrClient::GetInstance();
    if (!client) {
        LogError("[VyrRemoteConfig] the client instance is missing");
        return fail(-1, "SDK chưa được khởi tạo (instance is null).");
    }
    const LoginInfo& login = client->GetLoginInfo();
    if (login.appId.empty()) {
        LogError("AppId is empty. Vui lòng gọi SetAppId trước khi lấy Remote Config.");
        return fail(-1, "AppId is empty.");
    }
    const auto onAnswer = [fail, then = std::move(then)](const std::string& answer) {
        if (answer.empty()) return fail(200, "Data is empty");
        const Json response = Json::Parse(answer);
        if (response.IsNull()) return fail(200, "Response parsing failed");
        // Guarded also covers this call, so an exception while converting the value reaches fail
        // with status 200.
        then(response["Value"]);
    };
    const std::string query = "?appId=" + Http::Encode(login.appId) + "&os=" + std::to_string(login.os) +
                              "&version=" + Http::Encode(login.version) + "&key=" + Http::Encode(key);
    // Calls the client directly because PlayerRequest::Send would pass true for the login argument
    // and set no timeout.
    client->SendRequest<std::string>({GetRemoteConfigUrl() + query}, PlayerRequest::Guarded(onAnswer, fail), fail, false, timeoutSeconds);
}
