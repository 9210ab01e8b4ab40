// The button that opens the map of the islands. It is locked until the story leads to the other islands, and points the
// way home when the second one is done.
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
    std::optional<int> homeHint;  // its number, once it was shown
    DESCRIBE(MapButton, Component, lock, OnClickMapIcon)
};
