// The waters of the event island, which are murky until its final quest is done. Then the camera comes to see them clear.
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

    Handle<SceneObject> goCanvasWater;  // holds an image that covers the water
    std::vector<Handle<Puppet>> skeletonAnimations, skeletonAnimations1;
    std::vector<Handle<SpriteRenderer>> spriteRenderers;
    Color newColor{0, 1, 0, 1}, newColor1{0, 1, 0, 1}, newColor2{0, 1, 0, 1};  // of these three, in their order
    Vector2 waterView{-15, 36};                                                // where the camera sees it happen
    std::string finalQuest;
    DESCRIBE(WaterfallColorController, Component, goCanvasWater, skeletonAnimations, skeletonAnimations1, spriteRenderers, newColor,
             newColor1, newColor2, waterView)
};
