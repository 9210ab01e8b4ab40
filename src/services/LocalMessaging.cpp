#include "services/LocalMessaging.h"

#include "runtime/base/Device.h"
#include "runtime/base/Http.h"
#include "runtime/base/Json.h"

void LocalMessaging::Listen(std::function<void(const std::string&)> tokenAction, std::function<void(const std::string&)> messageAction) {
    onToken = std::move(tokenAction);
    onMessage = std::move(messageAction);
    StartRoutine(AskForNews());
}

Routine LocalMessaging::AskForNews() {
    while (true) {
        Http::Send({.url = address + "/news?device=" + Http::Encode(Device::Id())}, [self = Handle(this)](const HttpAnswer& answer) {
            if (self && answer.IsSuccess()) self->Take(answer.body);
        });
        co_await RealSeconds(60);
    }
}

void LocalMessaging::Take(const std::string& news) {
    const auto json = Json::TryParse(news);
    if (!json) return;
    const std::string token = (*json)["token"].AsText();
    if (!token.empty() && std::exchange(known, token) != token) onToken(token);
    for (const Json& sender : (*json)["senders"].Items()) onMessage(sender.AsText());
}
