// Notifications that the backend keeps for the player, with data that can be claimed.
#pragma once

#include "backend/player/PlayerRequest.h"

struct NotificationDataItem {
    std::string id, campaignId, title, body, imageUrl, lang;
    std::map<std::string, std::string> customData;
    FIELDS(NotificationDataItem, id, campaignId, title, body, imageUrl, lang, customData)
};

class VyrNotificationData {
public:
    using ErrorAction = PlayerRequest::ErrorAction;
    using ListAction = std::function<void(std::vector<NotificationDataItem>)>;

    static void GetNotificationDatas(ListAction onSuccess, ErrorAction onError = {});
    // Each notification can be claimed only once; after that, the answer is empty.
    static void ClaimNotificationData(std::string_view notificationId, std::function<void(std::optional<NotificationDataItem>)> onSuccess,
                                      ErrorAction onError = {});
    static void ClaimNotificationDatas(const std::vector<std::string>& notificationIds, ListAction onSuccess, ErrorAction onError = {});
};
