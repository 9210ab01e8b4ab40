// The red dot on a wheel of fortune: it is new, or a day has passed since it was last looked at.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/PlayerPrefController.h"
#include "runtime/scene/Component.h"

class PirateWheelNoti : public Component, public IMessageHandle {
public:
    // 0 before there is a wheel, 1 until its first free spin.
    static constexpr IntPreference lastFreeSpin{"pirate_wheel_timestamp", 0};

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    Handle<SceneObject> badge;
    DESCRIBE(PirateWheelNoti, Component, badge)
};
