#include "runtime/drawing/Drawable.h"

#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Painter.h"

REGISTER(Drawable)
REGISTER(SortingGroup)

void Drawable::OnEnabled() { Painter::Add(*this); }
void Drawable::OnDisabled() { Painter::Remove(*this); }

bool Drawable::IsSeen() const {
    if (!IsActive()) return false;
    const Rect bounds = Bounds();
    return std::ranges::any_of(Camera::All(),
                               [&](const Handle<Camera>& camera) { return camera->CanSee(Object()) && camera->Sees(bounds); });
}

void SortingGroup::OnEnabled() { Painter::Add(*this); }
void SortingGroup::OnDisabled() { Painter::Remove(*this); }
