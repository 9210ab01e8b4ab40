// One picture of a garden's object: one bench, one lamp. It takes the finger, but helpers walk past it as if it were not there.
#pragma once

#include "game/shell/touch/TapMarkers.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Collider.h"

struct GardenPiece;

class GardenObject : public Component, public ISkipColliderOnClick {
public:
    void Stand(const GardenPiece& place);
    void Show(const std::string& picture);
    void Highlight(float strength);  // 0: not at all
    Rect Bounds() const { return renderer->Bounds(); }

private:
    Handle<SpriteRenderer> renderer;
    Handle<BoxCollider> area;
    DESCRIBE(GardenObject, Component, renderer, area)
};
