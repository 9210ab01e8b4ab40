#include "runtime/ui/CanvasGroup.h"

REGISTER(CanvasGroup)

Tween CanvasGroup::FadeTo(float target, float seconds) {
    const auto from = std::make_shared<float>(alpha);
    return Tween::Start(this, seconds, [this, from, target](float t) { alpha = Lerp(*from, target, t); }, [this, from] { *from = alpha; });
}

template<class Each> void CanvasGroup::ForEachAbove(const SceneObject& object, Each&& each) {
    for (const SceneObject* at = &object; at; at = at->Parent()) {
        const Handle<CanvasGroup> group = at->Get<CanvasGroup>();
        if (!group || !group->IsEnabled()) continue;
        each(*group);
        if (group->ignoreParents) return;
    }
}

bool CanvasGroup::IsInteractable(const SceneObject& object) {
    bool all = true;
    ForEachAbove(object, [&](const CanvasGroup& group) { all = all && group.interactable; });
    return all;
}

float CanvasGroup::EffectiveAlpha(const SceneObject& object) {
    float product = 1;
    ForEachAbove(object, [&](const CanvasGroup& group) { product *= group.alpha; });
    return product;
}

void CanvasGroup::Draw(DrawPass& pass) const {
    outerAlpha = pass.alpha;
    pass.alpha = ignoreParents ? alpha : pass.alpha * alpha;
}
void CanvasGroup::AfterChildren(DrawPass& pass) const { pass.alpha = outerAlpha; }
void CanvasGroup::Touch(TouchPass& pass) const { pass.blocksTouches = blocksTouches && (pass.blocksTouches || ignoreParents); }
