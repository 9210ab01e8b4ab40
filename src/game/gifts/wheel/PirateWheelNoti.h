// The red dot on a wheel of fortune. It is shown for a new wheel, and when its button appears on a day without a free spin so far. The
// next change of the saved data hides it if the spins of this island's wheel have already been renewed today.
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
