// The red dot on a wheel of fortune. It is shown when the wheel is new, and when the island is loaded on a day without a free spin so far.
// It is hidden at the next change of the saved data, if the wheel has already renewed its spins today.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/PlayerPrefController.h"
#include "runtime/scene/Component.h"

class PirateWheelNoti : public Component, public IMessageHandle {
public:
    // Time of the last free spin. 0 before there is a wheel, 1 before its first free spin.
    static constexpr IntPreference lastFreeSpin{"pirate_wheel_timestamp", 0};

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    Handle<SceneObject> badge;
    DESCRIBE(PirateWheelNoti, Component, badge)
};
