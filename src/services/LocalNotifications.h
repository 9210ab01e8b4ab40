// Notifications from the service at the given address.
#pragma once

#include "services/Notifications.h"

class LocalNotifications : public Notifications {
public:
    explicit LocalNotifications(std::string address) : address(std::move(address)) {}
    void OpenedBy(std::function<void(const std::optional<ShownNotification>&)> then,
                  std::function<void(const std::string&)> onError) override;

private:
    std::string address;
};
