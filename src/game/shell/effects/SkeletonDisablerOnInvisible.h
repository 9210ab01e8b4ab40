// Spares the work of moving a figure's parts while no camera sees it. Its animations go on and end as they would.
#pragma once

#include "runtime/animation/Animator.h"
#include "runtime/animation/Puppet.h"
#include "runtime/drawing/Drawable.h"

class SkeletonDisablerOnInvisible : public Component {
public:
    void OnCreated() override;
    void OnLateFrame() override;

private:
    bool IsSeen() const;

    Handle<Animator> animator;
    Handle<Puppet> puppet;
    std::vector<Handle<Drawable>> parts;
    DESCRIBE(SkeletonDisablerOnInvisible, Component)
};
