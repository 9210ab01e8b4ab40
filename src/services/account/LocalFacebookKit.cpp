#include "services/account/LocalFacebookKit.h"

#include "runtime/base/Http.h"
#include "runtime/base/MainThread.h"

// Renews the token first if the player is still logged in.
void LocalFacebookKit::Init(const std::string& clientId, std::function<void()> onComplete) {
    provider.clientId = clientId;
    const auto finish = [self = Handle(this), onComplete] {
        if (self) self->isInitialized = true;
        onComplete();
    };
    if (IsLoggedIn()) provider.Renew([finish](SignInOutcome, const std::string&) { finish(); });
    else MainThread::Post(finish);
}

void LocalFacebookKit::ActivateApp() {
    CallWithJson(provider.Address() + "/activation", Json::Object{{"clientId", provider.clientId}}, "", [](const JsonReply&) {});
}

// Ignores the requested permissions: test accounts have only a public profile.
void LocalFacebookKit::LogIn(const std::vector<std::string>&, std::function<void()> then) {
    provider.Forget();
    provider.Choose([then](SignInOutcome, const std::string&) { then(); });
}

void LocalFacebookKit::GetPicture(const std::string& path, std::function<void(const std::optional<std::string>&)> then) {
    Http::Send({.url = provider.Address() + "/" + path, .headers = {{"Authorization", "Bearer " + AccessToken()}}},
               [then](const HttpAnswer& answer) { then(answer.IsSuccess() ? std::optional(answer.body) : std::nullopt); });
}
