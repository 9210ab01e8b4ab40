// The one arrow that points at what the player is looking for. The clouds over it part; the arrow goes by itself after a while.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/story/Findable.h"
#include "runtime/scene/Singleton.h"

class Vector3Holder;

class ArrowFind : public Component, public Singleton<ArrowFind>, public IMessageHandle {
public:
    // Does nothing in a scene without an arrow.
    static void HideAll();
    // Nothing else stands in front of it where the tip would lie.
    static bool CanPointAt(const SceneObject& target);
    // A button that hangs over something else, such as the price of growing mushrooms, would get the tap.
    static bool IsUnderButton(const SceneObject& target);

    // The camera moves there. Nothing happens for what is gone.
    void Show(Handle<Findable> target);
    // Follows an object of the island, to which the camera moves, or of the interface.
    void Show(SceneObject& target, float newOffsetY);
    void Show(Vector2Int cell);
    // Only the arrow: the camera stays.
    void SetPosition(const Vector3Holder& place);
    void Hide() { Object().SetActive(false); }

    // What it points at: an id, an object's name, or "cell_(12, -3)".
    const std::string& SearchId() const { return searchId; }

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnFirstFrame() override { Hide(); }
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    // Its tip lies on what is tapped there, if anything.
    void Appear(Handle<SceneObject> target);

    std::string searchId;
    Handle<SceneObject> objMove;
    float offsetY = 0;
    Handle<SceneObject> hanging;  // holds the picture
    DESCRIBE(ArrowFind, Component, hanging, Hide)
};
