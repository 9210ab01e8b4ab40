// Tints all parts of a figure. Keeps the alpha value of each part, which the animation controls.
#pragma once

#include "runtime/scene/SceneObject.h"
#include "runtime/scene/Visual.h"

inline void TintFigure(SceneObject& figure, Color tint) {
    for (const Handle<Visual>& part : figure.GetAllInChildren<Visual>()) part->SetColor({tint.r, tint.g, tint.b, part->GetColor().a});
}
