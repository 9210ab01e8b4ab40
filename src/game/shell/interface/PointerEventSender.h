// Invokes events wired in the scene file when the pointer presses, enters, drags or leaves this object.
#pragma once

#include "runtime/scene/SceneEvent.h"
#include "runtime/ui/Pointer.h"

class PointerEventSender : public Component, public IPointerTarget {
public:
    SceneEvent onPointerDown;
    SceneEvent onPointerUp;
    SceneEvent onPointerEnter;
    SceneEvent onPointerOver;  // every frame between enter and exit
    SceneEvent onPointerExit;
    SceneEvent onPointerDrag;
    SceneEvent onPointerUpAsButton;  // a short tap on this object

    void OnPointerDown() override { onPointerDown(); }
    void OnPointerUp() override { onPointerUp(); }
    void OnPointerEnter() override;
    void OnPointerExit() override;
    void OnPointerClick() override;
    bool TakesDrags() const override { return !onPointerDrag.Bindings().empty(); }
    void OnDrag(Vector2) override { onPointerDrag(); }
    void OnFrame() override;
    void OnDisabled() override { isOver = false; }

    // Copies the events that the scene file has wired in `other`.
    void Clone(const PointerEventSender& other);

private:
    bool isOver = false;
    DESCRIBE(PointerEventSender, Component, onPointerDown, onPointerUp, onPointerEnter, onPointerOver, onPointerExit, onPointerDrag,
             onPointerUpAsButton)
};
