// The moment for which one has played for days: the building that ends an island's story is done, and the island wakes. Nothing
// comes before the player's eyes until he has seen it; then `MapCompletePanel` hands over what the island gives. No cloud hangs
// over the island from then on.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Singleton.h"

class Awakening : public Component, public Singleton<Awakening>, public IMessageHandle {
public:
    // Ahead of all that waits to be shown.
    void Begin();

    void OnCreated() override { Register(this); }
    void OnEnabled() override;
    void HandleMessage(const Message& message) override;  // the island stands

private:
    Routine Wake();
    static void ClearClouds();

    Handle<SceneObject> calm;       // active from the first moment on
    Handle<SceneObject> spectacle;  // active while the screen belongs to it
    DESCRIBE(Awakening, Component, calm, spectacle)
};
