#include "runtime/ui/Graphic.h"

#include "runtime/ui/CanvasGroup.h"

REGISTER(Graphic)

bool Graphic::IsVisible() const { return IsActive() && Shown().a > 0.001f && CanvasGroup::EffectiveAlpha(Object()) > 0.01f; }
