/*
 * Gets push messages by polling. Listen stores the two callbacks and starts PollService, whose
 * answers go to Take, which passes on a changed token and the senders. LaunchExtras is a separate
 * request that collects the launch data in `extras`.
 */
#include "services/LocalMessaging.h"

#include "runtime/base/Device.h"
#include "runtime/base/Json.h"
#include "services/HttpHelpers.h"

void LocalMessaging::Listen(std::function<void(const std::string&)> tokenAction, std::function<void(const std::string&)> messageAction) {
    // Both callbacks must be in place before the routine starts, because Take calls them without a
    // test.
    onToken = std::move(tokenAction);
    onMessage = std::move(messageAction);
    StartRoutine(PollService());
}

void LocalMessaging::LaunchExtras(std::function<void(Json::Object&)> then, std::function<void(const std::string&)> onError) {
    Http::Send({.url = address + "/launch"}, [self = Handle(this), then, onError](const HttpAnswer& answer) {
        if (!self) return;
        const auto parsed = answer.IsSuccess() ? Json::TryParse(answer.body) : std::nullopt;
        if (!parsed) return onError(ErrorText(answer));
        std::ranges::copy(parsed->Members(), std::back_inserter(self->extras));  // the service returns them only once
        // The caller gets the stored object itself, so its changes remain for later calls.
        then(self->extras);
    });
}

Routine LocalMessaging::PollService() {
    while (true) {
        // The answer is not awaited, so the minute counts from the sending, and a failed poll is
        // simply followed by the next.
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
    // With "a" known, an answer with "b" stores "b" and calls `onToken`; another "b" does not. An
    // empty token leaves `known` as it is.
    if (!token.empty() && std::exchange(known, token) != token) onToken(token);
    for (const Json& sender : (*json)["senders"].Items()) onMessage(sender.AsText());
}
