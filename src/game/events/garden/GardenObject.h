// One picture of a garden object, such as a single lamp. A tap on it also reaches the ground, and calls a helper there.
#pragma once

#include "game/shell/touch/TapMarkers.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Collider.h"

struct GardenPiece;

class GardenObject : public Component, public ISkipColliderOnClick {
public:
    void SetUp(const GardenPiece& place);
    void Show(const std::string& picture);
    void Highlight(float strength);  // 0: no highlight
    Rect Bounds() const { return renderer->Bounds(); }

private:
    Handle<SpriteRenderer> renderer;
    Handle<BoxCollider> area;
    DESCRIBE(GardenObject, Component, renderer, area)
};
