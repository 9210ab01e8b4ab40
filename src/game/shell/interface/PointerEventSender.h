// Lets something in the world answer the player's finger without code of its own.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Pointer.h"

class PointerEventSender : public Component, public IPointerTarget {
public:
    SceneEvent onPointerDown;
    SceneEvent onPointerUp;
    SceneEvent onPointerEnter;
    SceneEvent onPointerOver;  // in every frame between the two
    SceneEvent onPointerExit;
    SceneEvent onPointerDrag;
    SceneEvent onPointerUpAsButton;  // a tap

    void OnPointerDown() override { onPointerDown(); }
    void OnPointerUp() override { onPointerUp(); }
    void OnPointerEnter() override;
    void OnPointerExit() override;
    void OnPointerClick() override { onPointerUpAsButton(); }
    bool TakesDrags() const override { return !onPointerDrag.Bindings().empty(); }
    void OnDrag(Vector2) override { onPointerDrag(); }
    void OnFrame() override;
    void OnDisabled() override { isOver = false; }

    // Answers from now on as another one was told to by its scene.
    void Clone(const PointerEventSender& other);

private:
    bool isOver = false;
    DESCRIBE(PointerEventSender, Component, onPointerDown, onPointerUp, onPointerEnter, onPointerOver, onPointerExit, onPointerDrag,
             onPointerUpAsButton)
};
