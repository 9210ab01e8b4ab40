/*
 * Fetches the player's stored notifications and claims one or several of them. All three calls
 * build a request with only the end of its path and hand it to a shared helper, which completes
 * the URL, sends it and parses the answer.
 */
#include "backend/VyrNotificationData.h"

#include "backend/DomainHelper.h"

template<class T>
static void AskForNotifications(RequestInfo request, std::function<void(const T&)> then, const VyrClient::ErrorAction& onError) {
    // Holds its own copy of onError, because the answer arrives after the caller's reference may
    // have gone.
    const auto fail = [onError](const std::string& message) {
        if (onError) onError(200, message);
    };
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return fail("Vyr is not Init");
    request.uri = DomainHelper::MainUrl("/api/user/notification/" + request.uri);
    const auto read = [then, fail](const std::string& answer) {
        try {
            // An empty answer becomes T(): an empty list, or no item for a single claim.
            const T value = answer.empty() ? T() : FromJson<T>(answer);
            if (then) then(value);
        } catch (const std::exception& error) {
            fail(error.what());
        }
    };
    client->SendRequest<std::string>(std::move(request), read, onError, true);
}

void VyrNotificationData::GetNotificationDatas(ListAction onSuccess, ErrorAction onError) {
    AskForNotifications({.uri = "datas"}, std::move(onSuccess), onError);
}

void VyrNotificationData::ClaimNotificationData(const std::string& id,
                                                std::function<void(const std::optional<NotificationDataItem>&)> onSuccess,
                                                ErrorAction onError) {
    // Encoded because the id becomes part of the path.
    AskForNotifications({.uri = "claim/" + Http::Encode(id)}, std::move(onSuccess), onError);
}

void VyrNotificationData::ClaimNotificationDatas(const std::vector<std::string>& ids, ListAction onSuccess, ErrorAction onError) {
    AskForNotifications({.uri = "claims", .method = "POST", .bodyRaw = ToJson(ids)}, std::move(onSuccess), onError);
}
