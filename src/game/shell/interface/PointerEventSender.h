// Lets something in the world answer the player's finger without code of its own.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Pointer.h"

class PointerEventSender : public Component, public IPointerTarget {
public:
    SceneEvent onPointerDown;
    SceneEvent onPointerUp;
    SceneEvent onPointerEnter;
    SceneEvent onPointerExit;
    SceneEvent onPointerDrag;
    SceneEvent onPointerUpAsButton;  // a tap

    void OnPointerDown() override { onPointerDown(); }
    void OnPointerUp() override { onPointerUp(); }
    void OnPointerEnter() override { onPointerEnter(); }
    void OnPointerExit() override { onPointerExit(); }
    void OnPointerClick() override { onPointerUpAsButton(); }
    bool TakesDrags() const override { return !onPointerDrag.Bindings().empty(); }
    void OnDrag(Vector2) override { onPointerDrag(); }

private:
    DESCRIBE(PointerEventSender, Component, onPointerDown, onPointerUp, onPointerEnter, onPointerExit, onPointerDrag, onPointerUpAsButton)
};
