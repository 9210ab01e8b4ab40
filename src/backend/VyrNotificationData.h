// Notifications that the backend keeps for the player until they are claimed. Their custom data may hold a gift.
#pragma once

#include "backend/VyrClient.h"

struct NotificationDataItem {
    std::string id;
    std::string campaignId;
    std::string title;
    std::string body;
    std::string imageUrl;
    std::string lang;
    std::map<std::string, std::string> customData;
    FIELDS(NotificationDataItem, id, campaignId, title, body, imageUrl, lang, customData)
};

// An answer that cannot be read, or an action that throws, is an error with status 200.
class VyrNotificationData {
public:
    using ErrorAction = VyrClient::ErrorAction;
    using ListAction = std::function<void(const std::vector<NotificationDataItem>&)>;

    static void GetNotificationDatas(ListAction onSuccess, ErrorAction onError = {});
    // With nothing when it was claimed before.
    static void ClaimNotificationData(const std::string& id, std::function<void(const std::optional<NotificationDataItem>&)> onSuccess,
                                      ErrorAction onError = {});
    static void ClaimNotificationDatas(const std::vector<std::string>& ids, ListAction onSuccess, ErrorAction onError = {});
};
