/*
 * Lists and claims notifications. All three calls share one template, which differs only in the
 * request and the type read from the answer.
 */
#include "backend/player/VyrNotificationData.h"

#include "backend/DomainHelper.h"

namespace {
std::string NotificationUrl(const std::string& call) { return DomainHelper::MainUrl("/api/user/notification/" + call); }

template<class T> void AskForNotifications(RequestInfo request, std::function<void(T)> onSuccess, PlayerRequest::ErrorAction onError) {
    // Reports a missing client here because Send would return silently. Without onError, control
    // goes on to Send, which then does nothing.
    if (!VyrClient::GetInstance() && onError) return onError(200, "Vyr is not Init");
    // An empty answer becomes T(): an empty list, or no item for a single claim.
    const auto read = [](const std::string& answer) { return answer.empty() ? T() : FromJson<T>(answer); };
    // Guarded covers both parsing and onSuccess, so an exception in either reaches onError with
    // status 200.
    PlayerRequest::Send(std::move(request), PlayerRequest::Guarded(PlayerRequest::Reading(read, std::move(onSuccess)), onError), onError);
}
}

void VyrNotificationData::GetNotificationDatas(ListAction onSuccess, ErrorAction onError) {
    AskForNotifications({NotificationUrl("datas")}, std::move(onSuccess), std::move(onError));
}

void VyrNotificationData::ClaimNotificationData(std::string_view notificationId,
                                                std::function<void(std::optional<NotificationDataItem>)> onSuccess, ErrorAction onError) {
    AskForNotifications({NotificationUrl("claim/" + Http::Encode(notificationId))}, std::move(onSuccess), std::move(onError));
}

void VyrNotificationData::ClaimNotificationDatas(const std::vector<std::string>& notificationIds, ListAction onSuccess,
                                                 ErrorAction onError) {
    AskForNotifications(PlayerRequest::Post(NotificationUrl("claims"), ToJson(notificationIds)), std::move(onSuccess), std::move(onError));
}
