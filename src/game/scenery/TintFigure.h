// Dyes all parts of a figure. How far each can be seen through stays its animation's business.
#pragma once

#include "runtime/scene/SceneObject.h"
#include "runtime/scene/Visual.h"

inline void TintFigure(SceneObject& figure, Color tint) {
    for (const Handle<Visual>& part : figure.GetAllInChildren<Visual>()) part->SetColor({tint.r, tint.g, tint.b, part->GetColor().a});
}
