// A window onto something larger, moved by drag or wheel. It glides on a little and never shows beyond the ends.
#pragma once

#include "runtime/base/Tween.h"
#include "runtime/ui/InterfacePart.h"
#include "runtime/ui/Pointer.h"

class ScrollView : public InterfacePart, public IPointerTarget {
public:
    // 0..1: left to right, and bottom to top.
    Vector2 NormalizedPosition() const;
    void SetNormalizedPosition(Vector2 position);
    Handle<SceneObject> Content() const { return content; }
    void SetDirections(bool scrollsHorizontally, bool scrollsVertically) { horizontal = scrollsHorizontally, vertical = scrollsVertically; }

    // Moves until the element is in sight; ends on a later frame also when it is already.
    Tween BringIntoView(const SceneObject& element, float seconds = 0.3f);

    bool CatchesTouches() const override { return true; }
    bool TakesDrags() const override { return horizontal || vertical; }
    void OnPointerDown() override { glide = {}; }
    void OnDrag(Vector2 pixels) override;
    void OnDragEnd() override;
    void OnFrame() override;

private:
    Vector2 Overhang() const;  // by how much the content is larger
    Vector2 Offset() const;    // of the content's upper left corner from its place at the start
    void SetOffset(Vector2 offset);

    Handle<SceneObject> content;
    bool horizontal = false;
    bool vertical = true;
    Vector2 glide;             // units per second
    float wheelStep = 80;
    DESCRIBE(ScrollView, InterfacePart, content, horizontal, vertical, wheelStep)
};
