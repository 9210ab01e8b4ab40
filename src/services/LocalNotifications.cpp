#include "services/LocalNotifications.h"

#include "runtime/base/Http.h"
#include "runtime/base/Json.h"

static std::optional<ShownNotification> Read(const std::string& body) {
    if (body.empty()) return {};
    const Json shown = Json::Parse(body);
    ShownNotification notification{
        shown["channel"].AsText(), int(shown["id"].AsInt()), shown["title"].AsText(), shown["data"].AsText(), {}};
    if (const std::int64_t ticks = shown["deliveredAt"].AsInt()) notification.deliveredAt = TimeOfTicks(ticks);
    return notification;
}

void LocalNotifications::OpenedBy(std::function<void(const std::optional<ShownNotification>&)> then,
                                  std::function<void(const std::string&)> onError) {
    Http::Send({.url = address + "/opening"}, [then = std::move(then), onError = std::move(onError)](const HttpAnswer& answer) {
        if (!answer.IsSuccess()) return onError(answer.error.empty() ? "status " + std::to_string(answer.status) : answer.error);
        std::optional<ShownNotification> notification;
        try {
            notification = Read(answer.body);
        } catch (const std::exception& error) {
            return onError(error.what());
        }
        then(notification);
    });
}
