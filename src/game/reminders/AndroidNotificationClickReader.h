// Reports to analytics which campaign's push message has opened the game.
#pragma once

#include "runtime/base/Json.h"
#include "runtime/scene/Component.h"

class AndroidNotificationClickReader : public Component {
public:
    // Returns whether the key belongs to the platform or to the messaging service.
    static bool IsReserved(std::string_view key);
    static void HandleFCMNotificationClick(const std::string& campaignId, const Json& data);

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    static void CheckAndConsumeFcmIntent(Json::Object& extras);

    DESCRIBE(AndroidNotificationClickReader, Component)
};
