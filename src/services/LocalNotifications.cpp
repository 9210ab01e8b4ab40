/*
 * Keeps the planned notifications in `pending`, and delivers them in the game or through the
 * service, depending on who is in charge. While the player is here, a routine checks the list once
 * a second and calls `onDelivered`. HandOver sends the list to the service and makes the routine
 * idle; TakeBack reverses this. Separately, OpenedBy asks the service which notification opened
 * the game, and shares one answer among its callers.
 */
#include "services/LocalNotifications.h"

#include <random>

#include "runtime/base/Device.h"
#include "runtime/base/Json.h"
#include "services/HttpHelpers.h"
#include "services/Permission.h"
#include "services/Service.h"

static std::optional<ShownNotification> Read(const std::string& body) {
    // An empty body means that there is no notification to report, which is not an error.
    if (body.empty()) return {};
    const Json shown = Json::Parse(body);
    ShownNotification notification{
        shown["channel"].AsText(), int(shown["id"].AsInt()), shown["title"].AsText(), shown["data"].AsText(), {}};
    // Zero ticks stand for no delivery time, so the field keeps its initial value.
    if (const std::int64_t ticks = shown["deliveredAt"].AsInt()) notification.deliveredAt = TimeOfTicks(ticks);
    return notification;
}

static Json Written(const PlannedNotification& planned) {
    return Json::Object{{"id", planned.id},
                        {"title", planned.title},
                        {"body", planned.body},
                        {"channel", planned.group},
                        {"at", TicksOf(planned.deliveryTime)},
                        {"data", planned.data},
                        {"smallIcon", planned.smallIcon},
                        {"largeIcon", planned.largeIcon},
                        {"badge", planned.badgeNumber ? Json(*planned.badgeNumber) : Json()}};
}

static bool MayShowNotifications() {
    const Permission* permission = Service<Permission>::Find();
    // Without a permission service, nothing restricts notifications.
    return !permission || permission->IsGranted();
}

// `revision` starts again in a new run, so a random number tells the runs apart.
LocalNotifications::LocalNotifications(std::string address) : address(std::move(address)), run(std::random_device()()) {}

void LocalNotifications::Schedule(PlannedNotification notification) {
    // An identifier occurs at most once in `pending`; a new plan replaces the old one.
    Cancel(notification.id);
    pending.push_back(std::move(notification));
    // The routine ends when the list is empty, so it may have to be started again. If it is still
    // running, it finds the new entry by itself.
    if (!delivering) delivering = StartRoutine(DeliverWhatIsDue());
}

void LocalNotifications::Cancel(int id) {
    std::erase_if(pending, [id](const PlannedNotification& planned) { return planned.id == id; });
}

Routine LocalNotifications::DeliverWhatIsDue() {
    while (!pending.empty()) {
        co_await RealSeconds(1);
        // The service shows the notifications now; delivering them here as well would duplicate
        // them.
        if (isHandedOver) continue;
        // TakeDue has already removed these from `pending`, so a callback can schedule or cancel
        // without disturbing the loop.
        for (const PlannedNotification& due : TakeDue()) onDelivered(due);
    }
}

std::vector<PlannedNotification> LocalNotifications::TakeDue() {
    std::vector<PlannedNotification> due;
    // The list is emptied first and then refilled with what is not yet due, in the same order. A
    // delivery time equal to the current time counts as due.
    for (PlannedNotification& planned : std::exchange(pending, {}))
        (planned.deliveryTime <= Clock::UtcNow() ? due : pending).push_back(std::move(planned));
    return due;
}

void LocalNotifications::HandOver() {
    // Late notifications are reported and removed first, so that the service receives only those
    // still to come.
    for (const PlannedNotification& late : TakeDue()) onExpired(late);
    isHandedOver = true;
    SendState(true);
}

void LocalNotifications::TakeBack() {
    // Without an earlier HandOver there is nothing to take back, so repeated calls do nothing.
    if (!std::exchange(isHandedOver, false)) return;
    // The result is dropped on purpose: these fell due while the service was in charge, and the
    // routine would otherwise deliver them again.
    TakeDue();
    DismissAll();
}

void LocalNotifications::SendState(bool isAway) {
    Json::Array handed, names;
    // When the player is back, the list is sent empty, although `pending` may still have entries;
    // this withdraws them from the service.
    if (isAway) std::ranges::transform(pending, std::back_inserter(handed), Written);
    for (const NotificationChannel& channel : channels) names.push_back(Json::Object{{"id", channel.id}, {"name", channel.name}});
    const Json state = Json::Object{{"device", Device::Id()}, {"run", run},
                                    {"revision", ++revision}, {"now", TicksOf(Clock::UtcNow())},
                                    {"channels", names},      {"allowed", MayShowNotifications()},
                                    {"pending", handed}};
    Http::Send(JsonPost(address + "/pending", state.ToText()), [](const HttpAnswer&) {});
}

void LocalNotifications::OpenedBy(std::function<void(const std::optional<ShownNotification>&)> then,
                                  std::function<void(const std::string&)> onError) {
    // The first call sends the request. Later calls wait for the same answer, or get it from
    // `opening`, even if it is a failure.
    if (!std::exchange(hasAskedForOpening, true))
        Http::Send({.url = address + "/opening"}, IfAlive(this, [this](const HttpAnswer& answer) { opening = answer; }));
    StartRoutine(AnswerOpening(std::move(then), std::move(onError)));
}

Routine LocalNotifications::AnswerOpening(std::function<void(const std::optional<ShownNotification>&)> then,
                                          std::function<void(const std::string&)> onError) {
    co_await Until([this] { return opening.has_value(); });
    if (!opening->IsSuccess()) co_return onError(ErrorText(*opening));
    std::optional<ShownNotification> notification;
    try {
        notification = Read(opening->body);
    } catch (const std::exception& error) {
        co_return onError(error.what());
    }
    // This call stands outside the `try`, so an exception from the caller's own function is not
    // reported through `onError`.
    then(notification);
}
