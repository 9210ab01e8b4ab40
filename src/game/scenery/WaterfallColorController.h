// Water of the event island. It is murky until the island's final quest is completed; then the camera shows how it becomes clear.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/animation/Puppet.h"
#include "runtime/drawing/SpriteRenderer.h"

class WaterfallColorController : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;

private:
    void Tint(Color first, Color second, Color ofSprites);
    void ClearWater();

    Handle<SceneObject> goCanvasWater;  // contains the image that covers the water
    std::vector<Handle<Puppet>> skeletonAnimations, skeletonAnimations1;
    std::vector<Handle<SpriteRenderer>> spriteRenderers;
    Color newColor{0, 1, 0, 1}, newColor1{0, 1, 0, 1}, newColor2{0, 1, 0, 1};  // murky colours of these three lists, in the same order
    Vector2 waterView{-15, 36};                                                // shown by the camera when the water becomes clear
    std::string finalQuest;
    DESCRIBE(WaterfallColorController, Component, goCanvasWater, skeletonAnimations, skeletonAnimations1, spriteRenderers, newColor,
             newColor1, newColor2, waterView)
};
