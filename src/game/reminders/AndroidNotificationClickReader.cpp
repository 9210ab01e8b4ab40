#include "game/reminders/AndroidNotificationClickReader.h"

#include "backend/VyrAnalytics.h"
#include "runtime/scene/Scene.h"
#include "services/Messaging.h"
#include "services/Service.h"

REGISTER(AndroidNotificationClickReader)

void AndroidNotificationClickReader::OnCreated() { Scenes::MakePersistent(Object()); }

void AndroidNotificationClickReader::OnFirstFrame() {
    if (Messaging* messaging = Service<Messaging>::Find())
        messaging->LaunchExtras(CheckAndConsumeFcmIntent, [](const std::string& error) { LogWarning("[FCM Tap] No extras: " + error); });
}

bool AndroidNotificationClickReader::IsReserved(std::string_view key) {
    static constexpr std::string_view ReservedPrefixes[] = {"google.",      "gcm.",          "google.c.",         "from",
                                                            "collapse_key", "notification.", "gcm.notification.", "android."};
    return std::ranges::any_of(ReservedPrefixes, [key](std::string_view prefix) { return key.starts_with(prefix); });
}

void AndroidNotificationClickReader::CheckAndConsumeFcmIntent(Json::Object& extras) {
    const auto isOurs = [](const auto& extra) { return !extra.first.empty() && !IsReserved(extra.first); };
    Json data = Json::Object{};
    for (const auto& extra : extras) {
        if (!isOurs(extra) || extra.second.IsNull()) continue;
        const std::string value = extra.second.IsText() ? extra.second.AsText() : extra.second.ToText();
        if (!value.empty()) data.Set(extra.first, value);
    }
    if (data.Members().empty()) return;
    if (data.Find("campaignId") && data["type"].AsText() == "fcm") HandleFCMNotificationClick(data["campaignId"].AsText(), data);
    std::erase_if(extras, isOurs);
}

void AndroidNotificationClickReader::HandleFCMNotificationClick(const std::string& campaignId, const Json& data) {
    VyrAnalytics::LogEvent("fcm_notification_click_log", {{"campaignId", campaignId}, {"data", data.ToText()}});
}
