// Interface for the tutorials of live events, minigames and the card album: opens or closes a popup, shows a reward, finds the icon
// to point at. A component of each event implements it. Every action is sent to all of these components; they ignore unknown ones.
#pragma once

#include "runtime/scene/SceneObject.h"

class EventTutorialActions {
public:
    virtual ~EventTutorialActions() = default;
    // `pointAt` moves the tutorial's spotlight to an object. It may be called later, for example after an icon has been loaded.
    virtual void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) = 0;
};
