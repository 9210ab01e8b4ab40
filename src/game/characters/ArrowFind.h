// The one arrow that points at what the player is looking for. It goes by itself after a while.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/objects/FindArrow.h"
#include "runtime/scene/Singleton.h"

class ArrowFind : public Component, public Singleton<ArrowFind>, public FindArrow, public IMessageHandle {
public:
    // Follows an object of the island, to which the camera moves, or of the interface.
    void Show(SceneObject& target, float newOffsetY) override;
    void Show(Vector2Int cell);
    void SetPosition(Vector3 position);
    void Hide() override { Object().SetActive(false); }

    // What it points at: an object's name, or "cell_(12, -3)".
    const std::string& SearchId() const { return searchId; }

    void HandleMessage(const Message& message) override;
    void OnCreated() override { Register(this); }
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
