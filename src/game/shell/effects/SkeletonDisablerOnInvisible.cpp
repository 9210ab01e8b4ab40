/*
 * Tests late in each frame whether a camera sees the figure, and passes the answer to whichever of
 * animator and puppet exists.
 */
#include "game/shell/effects/SkeletonDisablerOnInvisible.h"

#include "runtime/drawing/Camera.h"

REGISTER(SkeletonDisablerOnInvisible)

void SkeletonDisablerOnInvisible::OnCreated() {
    animator = Get<Animator>();
    puppet = Get<Puppet>();
    // Collected once; drawables added later do not count towards visibility.
    parts = Object().GetAllInChildren<Drawable>(true);
}

void SkeletonDisablerOnInvisible::OnLateFrame() {
    const bool isSeen = IsSeen();
    if (animator) animator->SetMovesParts(isSeen);
    if (puppet) puppet->SetMovesParts(isSeen);
}

bool SkeletonDisablerOnInvisible::IsSeen() const {
    return std::ranges::any_of(Camera::All(), [this](const Handle<Camera>& camera) {
        // One visible part is enough. The test of the whole object comes first and spares the
        // tests of the parts.
        return camera && camera->CanSee(Object()) &&
               std::ranges::any_of(parts, [&](const Handle<Drawable>& part) { return part && camera->Sees(part->Bounds()); });
    });
}
