#include "localservice/services/Notifications.h"

#include "localservice/Ticks.h"
#include "runtime/base/Files.h"

// Returned only once, for the start that the notification has caused.
static Reply Opening(RecordStore& store) {
    const auto tapped = store.Get("notification", "tapped");
    if (!tapped) return {};
    store.Remove("notification", "tapped");
    return Reply::Of(*tapped);
}

void Notifications::AddRoutes(Routes& routes) {
    routes.Get("/opening", [this](RecordStore&, const Request&) { return Opening(store); });
    routes.Post("/pending", [this](RecordStore&, const Request& request) { return Replace(Json::parse(request.body)); });
}

Reply Notifications::Replace(const Json& deviceState) {
    const std::string id = deviceState.at("device");
    const int64_t now = deviceState.at("now");
    if (auto known = store.Get("reminders", id); known && known->at("run") == deviceState.at("run")) {
        if (known->at("revision") > deviceState.at("revision")) return {};
        Deliver(*known, now);  // in tests, the game's clock can run faster than ours
    }
    store.Put("reminders", id, deviceState);
    if (deviceState.at("pending").empty()) ticksAhead.erase(id);
    else ticksAhead[id] = now - TicksNow();
    return {};
}

std::vector<DesktopNotice> Notifications::TakeDue() {
    std::vector<DesktopNotice> due;
    for (const auto& [id, ahead] : ticksAhead) {
        Json device = store.Get("reminders", id).value();
        const size_t before = device.at("pending").size();
        std::ranges::move(Deliver(device, TicksNow() + ahead), std::back_inserter(due));
        if (device.at("pending").size() != before) store.Put("reminders", id, device);
    }
    return due;
}

std::vector<DesktopNotice> Notifications::Deliver(Json& device, int64_t now) {
    constexpr int kept = 200;
    const bool allowed = device.at("allowed");
    std::vector<DesktopNotice> notices;
    Json waiting = Json::array();
    for (Json& reminder : device.at("pending")) {
        if (reminder.at("at").get<int64_t>() > now) {
            waiting.push_back(reminder);
            continue;
        }
        reminder["allowed"] = allowed;
        store.Append("delivered", "", reminder);
        store.Trim("delivered", kept);
        if (allowed) notices.push_back({reminder.at("title").get<std::string>(), reminder.at("body").get<std::string>()});
    }
    device["pending"] = waiting;
    return notices;
}

static std::string ListReminders(RecordStore& store, const Words&) {
    std::string text;
    for (const auto& device : store.All("reminders"))
        for (const Json& reminder : device.value.at("pending")) text += reminder.dump() + "\n";
    return text;
}

static std::string SetPermission(RecordStore& store, const Words& words) {
    ExpectOneOf(words[0], {"undecided", "granted", "denied"});
    const Json permission{{"sdkLevel", words.size() > 1 ? NumberIn(words[1]) : 33}, {"answer", words[0]}};
    Files::Write(store.Folder() / "permission.json", permission.dump());
    return "";
}

static std::string TapPushedMessage(RecordStore& store, const Words& words) {
    Json extras{{"google.message_id", std::to_string(TicksNow())}, {"from", "operator"}, {"collapse_key", "mirel"}, {"attempt", 1}};
    extras.update(Json::parse(words[0]));
    store.Put("launch", "extras", extras);
    return "";
}

std::vector<Command> NotificationCommands() {
    return {
        {"reminders", "", 0, 0, "lists the scheduled reminders", ListReminders},
        {"delivered", "", 0, 0, "lists the delivered reminders, oldest first",
         [](RecordStore& store, const Words&) { return Lines(store.All("delivered"), ""); }},
        {"permission", "ANSWER [LEVEL]", 1, 2,
         "sets the permission for notifications (undecided, granted, denied) and the platform's API level, for the game that starts "
         "this service; below 33 it never asks",
         SetPermission},
        {"tap", "CHANNEL ID TITLE [DATA]", 3, 4, "simulates a tap on this notification at the game's next start",
         [](RecordStore& store, const Words& words) {
             store.Put("notification", "tapped",
                       {{"channel", words[0]},
                        {"id", NumberIn(words[1])},
                        {"title", words[2]},
                        {"data", WordAt(words, 3)},
                        {"deliveredAt", TicksNow()}});
             return std::string();
         }},
        {"push", "SENDER", 1, 1, "pushes a message to the game",
         [](RecordStore& store, const Words& words) {
             store.Append("message", "", words[0]);
             return std::string();
         }},
        {"tap-push", "MEMBERS", 1, 1,
         "simulates a tap on a pushed message at the game's next start, such as {\"type\":\"fcm\",\"campaignId\":\"c1\"}",
         TapPushedMessage},
    };
}
