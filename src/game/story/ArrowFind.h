// The one arrow that points at what the player is looking for. It goes by itself after a while.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Singleton.h"

class ArrowFind : public Component, public Singleton<ArrowFind>, public IMessageHandle {
public:
    // Both do nothing in a scene without an arrow.
    static void PointAt(SceneObject& target, float offset);
    static void HideAll();

    // Follows an object of the island, to which the camera moves, or of the interface.
    void Show(SceneObject& target, float newOffsetY);
    void Show(Vector2Int cell);
    void SetPosition(Vector3 position);
    void Hide() { Object().SetActive(false); }

    // What it points at: an object's name, or "cell_(12, -3)".
    const std::string& SearchId() const { return searchId; }

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnFirstFrame() override { Hide(); }
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    void Appear();

    std::string searchId;
    Handle<SceneObject> objMove;
    float offsetY = 0;
    DESCRIBE(ArrowFind, Component, Hide)
};
