// What the tutorial of a live event, a minigame or the card album asks of it: to open or close its popup, to show a reward,
// to tell where its icon is. A component of the event takes the role, and answers to the actions that are its own.
#pragma once

#include "runtime/scene/SceneObject.h"

class EventTutorialActions {
public:
    virtual ~EventTutorialActions() = default;
    // `pointAt` moves the tutorial's spotlight, and may be called later, once an icon has been loaded.
    virtual void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) = 0;
};
