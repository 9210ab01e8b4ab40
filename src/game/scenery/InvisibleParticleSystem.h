// Spray, fireflies, falling snow: the effect of this object, with those below it, rests while no camera sees it.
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
