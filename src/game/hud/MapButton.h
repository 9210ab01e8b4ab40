// The button that opens the map of the islands. It is locked until the story leads to other islands. When the first
// of them is completed, a hint at the button shows the way home.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class MapButton : public Component, public IMessageHandle {
public:
    void OnClickMapIcon();

    void HandleMessage(const Message& message) override;
    void OnCreated() override;

private:
    bool IsLocked() const;
    void PointHome();

    Handle<SceneObject> lock;
    std::string sideMapUnlockQuest;
    std::optional<int> homeHint;  // id of the hint that shows the way home
    DESCRIBE(MapButton, Component, lock, OnClickMapIcon)
};
