/*
 * Compares on each late frame whether the effect is seen with whether it plays, and acts only on a
 * difference.
 */
#include "game/scenery/InvisibleParticleSystem.h"

REGISTER(InvisibleParticleSystem)

void InvisibleParticleSystem::OnEnabled() {
    particle = Get<ParticleEffect>();
    particle->Pause();
}

void InvisibleParticleSystem::OnLateFrame() {
    const bool isSeen = particle->IsSeen();
    if (isSeen == particle->IsPlaying()) return;
    if (isSeen) particle->Play();
    else particle->Pause();
}
