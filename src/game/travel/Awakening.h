// Shows how an island changes when its final quest, a building, is completed. Until the player has seen it, input is blocked,
// the HUD is hidden and the popup queue waits; then the MapCompletePanel opens. From then on, the island has no clouds.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Singleton.h"

class Awakening : public Component, public Singleton<Awakening>, public IMessageHandle {
public:
    // Starts before everything that waits in the popup queue.
    void Begin();

    void OnCreated() override { Register(this); }
    void OnEnabled() override;
    void HandleMessage(const Message& message) override;  // called when the island is loaded

private:
    Routine Wake();
    static void ClearClouds();

    Handle<SceneObject> calm;       // active from the start; prevents automatic ads
    Handle<SceneObject> spectacle;  // active while the change is shown; hides the HUD
    DESCRIBE(Awakening, Component, calm, spectacle)
};
