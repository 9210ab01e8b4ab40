/*
 * Spawns a pooled copy of the effect and recycles it after the main duration of its particles. An
 * empty template does nothing.
 */
#include "game/shell/effects/PlayParticleEffect.h"

#include "game/shell/ObjectPool.h"
#include "runtime/drawing/ParticleEffect.h"

void PlayParticleEffect(const Template& effect, Vector3 worldPosition) {
    if (!effect) return;
    ObjectPool::Get().CreatePool(effect, 0);
    const Handle<SceneObject> spawned = ObjectPool::Get().Spawn(effect, nullptr, worldPosition);
    Routines::DelayInvoke([spawned] { ObjectPool::Get().Recycle(spawned); }, spawned->Get<ParticleEffect>()->MainDuration());
}
