// Pauses a looping effect, such as spray, fireflies or snow, while no camera sees it. Includes the effects of child objects.
#pragma once

#include "runtime/drawing/ParticleEffect.h"

class InvisibleParticleSystem : public Component {
public:
    void OnEnabled() override;
    void OnLateFrame() override;

private:
    Handle<ParticleEffect> particle;
    DESCRIBE(InvisibleParticleSystem, Component)
};
