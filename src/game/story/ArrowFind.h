// The find arrow. It points at what the player is looking for, removes the clouds there, and disappears after a few seconds.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/story/Findable.h"
#include "runtime/scene/Singleton.h"

class Vector3Holder;

class ArrowFind : public Component, public Singleton<ArrowFind>, public IMessageHandle {
public:
    static constexpr double secondsShown = 5;

    // Does nothing in a scene without an arrow.
    static void HideAll();
    // Returns whether nothing is in front of the target where the arrow would point.
    static bool CanPointAt(const SceneObject& target);
    // Returns whether a button on the island, such as the price of growing mushrooms, would get the tap instead.
    static bool IsUnderButton(const SceneObject& target);

    // Moves the camera there. Does nothing if the target no longer exists.
    void Show(Handle<Findable> target);
    // Follows the object. If it is on the island, the camera moves there.
    void Show(SceneObject& target, float newOffsetY);
    void Show(Vector2Int cell);
    // Shows the arrow without moving the camera. For tutorials; unused so far.
    void SetPosition(Handle<Vector3Holder> place);
    void Hide() { Object().SetActive(false); }

    // The arrow's current target: an id, an object's name, or "cell_(12, -3)".
    const std::string& SearchId() const { return searchId; }

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnFirstFrame() override { Hide(); }
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    // Places the arrow's tip where the target can be tapped.
    void Appear(Handle<SceneObject> target);

    std::string searchId;
    Handle<SceneObject> objMove;
    float offsetY = 0;
    Handle<SceneObject> hanging;  // contains the sprite
    DESCRIBE(ArrowFind, Component, hanging, SetPosition, Hide)
};
