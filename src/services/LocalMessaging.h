// Push messages from the local service at the given address, which is polled once a minute.
#pragma once

#include "runtime/base/Routine.h"
#include "services/Messaging.h"

class LocalMessaging : public Messaging, public RoutineOwner {
public:
    explicit LocalMessaging(std::string address) : address(std::move(address)) {}
    void Listen(std::function<void(const std::string& token)> onToken, std::function<void(const std::string& sender)> onMessage) override;
    void LaunchExtras(std::function<void(Json::Object& extras)> then, std::function<void(const std::string&)> onError) override;

private:
    Routine PollService();
    void Take(const std::string& news);

    std::string address;
    std::string known;  // the last token passed to `onToken`
    Json::Object extras;
    std::function<void(const std::string&)> onToken;
    std::function<void(const std::string&)> onMessage;
};
