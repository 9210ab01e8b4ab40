/*
 * Simulates and draws particles whose origins stay fixed in the world. OnFrame ages them, removes
 * the expired ones and, while Playing, emits new ones: a burst at the start and then a steady
 * rate. Draw computes each position from origin, velocity and age, so after Emit only the age of a
 * particle changes. Play, Pause, Stop and Clear reach the effects below through ForAll, whereas
 * enabling and disabling act on this effect alone.
 */
#include "runtime/drawing/ParticleEffect.h"

#include <numbers>

#include "runtime/base/Clock.h"

REGISTER(ParticleEffect)

namespace {
constexpr float radians = std::numbers::pi_v<float> / 180;
}

template<class Action> void ParticleEffect::ForAll(Action action) {
    for (const Handle<ParticleEffect>& effect : Object().GetAllInChildren<ParticleEffect>()) action(*effect);
}

void ParticleEffect::Play() {
    ForAll([](ParticleEffect& effect) {
        // Time starts below zero by the length of the delay. Particles that still live are kept.
        if (effect.state != State::Paused) effect.time = -effect.startDelay, effect.pendingParticles = 0;
        effect.state = State::Playing;
    });
}

void ParticleEffect::Pause() {
    ForAll([](ParticleEffect& effect) {
        // A stopped effect with no particles left stays Stopped, so the next Play starts it from
        // the beginning.
        if (effect.IsAlive()) effect.state = State::Paused;
    });
}

void ParticleEffect::Stop() {
    ForAll([](ParticleEffect& effect) { effect.state = State::Stopped; });
}

void ParticleEffect::Clear() {
    ForAll([](ParticleEffect& effect) { effect.particles.clear(); });
}

void ParticleEffect::OnEnabled() {
    Drawable::OnEnabled();
    if (!playOnEnable) return;
    time = -startDelay;
    pendingParticles = 0;
    state = State::Playing;
}

void ParticleEffect::OnDisabled() {
    Drawable::OnDisabled();
    state = State::Stopped;
    particles.clear();
}

void ParticleEffect::OnFrame() {
    if (state == State::Paused) return;
    const float seconds = Clock::FrameSeconds();
    // This comes before the check for Playing, so the particles of a stopped effect live out their
    // time.
    for (Particle& particle : particles) particle.age += seconds;
    std::erase_if(particles, [](const Particle& particle) { return particle.age >= particle.life; });
    if (state != State::Playing) return;

    const float before = std::exchange(time, time + seconds);
    if (time < 0) return;
    // True in the frame in which the delay ends, and again after each loop, because looping sets
    // `time` to 0.
    if (before <= 0)
        for (int i = 0; i < burst; ++i) Emit();
    // Counts only the part of the frame after the delay. At rate 10 and 0.04 seconds per frame,
    // the sum goes 0.4, 0.8, 1.2: the third frame emits one particle and keeps 0.2.
    for (pendingParticles += rate * std::min(seconds, time); pendingParticles >= 1; --pendingParticles) Emit();
    if (time < duration) return;
    if (looping) time = 0;
    else state = State::Stopped;
}

float ParticleEffect::Between(Vector2 range) const {
    // Scaled by hand, so a range with equal or swapped ends works too.
    return std::uniform_real_distribution<float>(0, 1)(chance) * (range.y - range.x) + range.x;
}

void ParticleEffect::Emit() {
    const float angle = Between({direction - spread / 2, direction + spread / 2}) * radians;
    const Vector2 origin = Object().World().Apply(Vector3{Between({-area.x / 2, area.x / 2}), Between({-area.y / 2, area.y / 2})}).XY();
    const float fast = Between(speed);
    Particle particle{origin,       Vector2{std::cos(angle), std::sin(angle)} * fast, 0, Between(life), Between(size), Between({0, 360}),
                      Between(spin)};
    if (spin == Vector2{}) particle.angle = 0;
    particles.push_back(particle);
}

Rect ParticleEffect::Bounds() const {
    // An upper limit for the distance that a particle can move.
    const float reach =
        (speed.y * life.y + std::abs(gravity) * life.y * life.y / 2 + size.y + std::max(area.x, area.y)) * Object().World().Scale().x;
    const Vector3 at = Object().Position();
    Rect bounds{at.x - reach, at.y - reach, 2 * reach, 2 * reach};
    // Particles do not follow the object, so the box grows to include those it has left behind.
    for (const Particle& particle : particles) {
        const float left = std::min(bounds.x, particle.origin.x - reach), bottom = std::min(bounds.y, particle.origin.y - reach);
        bounds = {left, bottom, std::max(bounds.Right(), particle.origin.x + reach) - left,
                  std::max(bounds.Top(), particle.origin.y + reach) - bottom};
    }
    return bounds;
}

void ParticleEffect::Draw(DrawList& list) const {
    if (sprites.empty()) return;
    const WorldPose& pose = Object().World();
    const float scale = pose.Scale().x;
    for (const Particle& particle : particles) {
        // The life of a particle never changes, so it picks the same sprite on every frame: 0.75
        // gives 5939, which is index 3 of four sprites.
        const Sprite& sprite = sprites[std::size_t(particle.life * 7919) % sprites.size()];
        if (!sprite) continue;
        const float t = particle.age / particle.life;
        const Vector2 flown = particle.velocity * particle.age + Vector2{0, -gravity * particle.age * particle.age / 2};
        const Vector2 at = particle.origin + flown * scale;
        const float turn = (particle.angle + particle.spin * particle.age) * radians, width = particle.size * Lerp(1, endSize, t);
        const float cosine = std::cos(turn) * scale, sine = std::sin(turn) * scale;
        const float height = width * sprite->height / sprite->width;
        list.AddSprite(*sprite, {cosine, sine, -sine, cosine, Vector3(at)}, {-width / 2, -height / 2, width, height},
                       Lerp(color, endColor, t));
    }
}
