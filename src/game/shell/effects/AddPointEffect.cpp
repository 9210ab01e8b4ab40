/*
 * Spawns three pooled effects, at the start, at the target and for the trail between them, and
 * remembers them in `flying`. After a short delay the trail flies along a curve; at its end all
 * three stop emitting, get time to fade and return to the pool. A list that is not empty marks a
 * running effect and blocks the next one.
 */
#include "game/shell/effects/AddPointEffect.h"

#include "game/shell/ObjectPool.h"
#include "game/shell/popups/UIHolder.h"
#include "runtime/drawing/ParticleEffect.h"
#include "runtime/scene/Tweens.h"

namespace {
constexpr Vector3 start{150, 250, 0};
constexpr Vector3 bulge{100, 0, 0};
constexpr float flightSeconds = 1;
constexpr float delaySeconds = 0.25f;
constexpr double fadeSeconds = 1;

PerRun<std::vector<Handle<SceneObject>>> flying;

Handle<ParticleEffect> Take(std::string_view name, Vector3 position) {
    const Handle<SceneObject> effect = ObjectPool::Get().Spawn(name, &UIHolder::Instance()->ItemPropCanvasOverlay());
    effect->SetPosition(position);
    flying->push_back(effect);
    return effect->Get<ParticleEffect>();
}
}

void SpawnAddPointEffect(Vector3 target) {
    std::erase_if(*flying, [](const auto& effect) { return !effect; });  // destroyed together with their scene
    if (!flying->empty()) return;
    const Vector3 above = target + start;
    // For a target at (100, 200), the flight starts at (250, 450) and bends through (175, 325) +
    // (100, 0) = (275, 325).
    const Vector3 middle = (target + above) * 0.5f + bulge;
    Take("point_spawn", above);
    Take("point_target", target);
    const Handle<ParticleEffect> trail = Take("point_trail", above);
    // The trail is silenced and emptied here, so that it shows nothing until the flight begins.
    trail->Stop();
    trail->Clear();
    Tween::Delayed(&*trail, delaySeconds, [=] {
        trail->Play();
        FollowPath(trail->Object(), {above, middle, target}, flightSeconds, {}, PathShape::Curved).OnEnd([] {
            for (const auto& effect : *flying)
                if (effect) effect->Get<ParticleEffect>()->Stop();
            Tween::Delayed(&Routines::PersistentHolder(), float(fadeSeconds), [] {
                // The list is emptied before the effects are recycled, which lets the next call
                // start a new effect.
                for (const auto& effect : std::exchange(*flying, {})) ObjectPool::Get().Recycle(effect);
            });
        });
    });
}
