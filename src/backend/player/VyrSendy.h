// The player's subscription to the publisher's newsletter.
#pragma once

#include "backend/player/PlayerRequest.h"

// CheckSubscribeStatus casts the number in the backend's answer straight to this type, so these
// values must stay equal to the backend's.
enum class SendySubscribedStatus {
    None = 0,
    Subscribed = 1,
    Unsubscribed = 2,
    Unconfirmed = 3,
    Bounced = 4,
    SoftBounced = 5,
    Complained = 6
};

class VyrSendy {
public:
    using ErrorAction = PlayerRequest::ErrorAction;
    using Action = std::function<void()>;

    // An empty name and absent custom fields are left out of the request.
    static void Subscribe(std::string_view email, std::string_view name,
                          const std::optional<std::map<std::string, std::string>>& customFields, Action onSuccess, ErrorAction onFail);
    static void UnSubscribe(std::string_view email, Action onSuccess, ErrorAction onFail);
    static void Delete(std::string_view email, Action onSuccess, ErrorAction onFail);
    // The status is passed on as one of the values above.
    static void CheckSubscribeStatus(std::string_view email, std::function<void(SendySubscribedStatus)> onComplete, ErrorAction onFail);
};
