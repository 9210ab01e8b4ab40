// Saves CPU time: the parts of a figure are not moved while no camera sees it. Its animations still run and end on time.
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
