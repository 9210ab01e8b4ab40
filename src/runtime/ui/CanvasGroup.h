// Fades everything below it, locks it, or lets touches pass through it.
#pragma once

#include "runtime/base/Tween.h"
#include "runtime/ui/UIComponent.h"

class CanvasGroup : public UIComponent {
public:
    float Alpha() const { return alpha; }
    void SetAlpha(float newAlpha) { alpha = newAlpha; }
    Tween FadeTo(float target, float seconds);
    void SetInteractable(bool on) { interactable = on; }
    bool IsInteractable() const { return interactable; }
    void SetBlocksTouches(bool on) { blocksTouches = on; }

    // The combined effect of all groups from this object upwards.
    static bool IsInteractable(const SceneObject& object);
    static float EffectiveAlpha(const SceneObject& object);
    static float EffectiveAlphaAbove(const SceneObject& object) { return object.Parent() ? EffectiveAlpha(*object.Parent()) : 1; }

    void Draw(DrawPass& pass) const override;
    void AfterChildren(DrawPass& pass) const override;
    void Touch(TouchPass& pass) const override;

private:
    template<class Each> static void ForEachAbove(const SceneObject& object, Each&& each);

    float alpha = 1;
    bool interactable = true;
    bool blocksTouches = true;
    bool ignoreParents = false;  // groups above have no effect here
    mutable float outerAlpha = 1;
    DESCRIBE(CanvasGroup, UIComponent, alpha, interactable, blocksTouches, ignoreParents)
};
