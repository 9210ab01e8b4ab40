// A particle effect: chips of a felled tree, sparks, confetti, the tail of a flying icon. All operations also apply to
// the effects on the objects below.
#pragma once

#include <random>

#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"

class ParticleEffect : public Drawable {
public:
    void Play();  // from the beginning, or continues after Pause
    void Pause();
    void Stop();   // emits no more particles; existing ones live on to their end
    void Clear();  // removes all particles
    bool IsPlaying() const { return state == State::Playing; }
    bool IsAlive() const { return IsPlaying() || !particles.empty(); }
    float MainDuration() const { return duration; }

    Rect Bounds() const override;
    void Draw(DrawList& list) const override;
    void OnEnabled() override;
    void OnDisabled() override;
    void OnFrame() override;

private:
    enum class State { Stopped, Playing, Paused };
    struct Particle {
        Vector2 origin, velocity;
        float age, life, size, angle, spin;
    };
    template<class Action> void ForAll(Action action);
    void Emit();
    float Between(Vector2 range) const;

    std::vector<Sprite> sprites;  // each particle shows one of them
    float duration = 1;           // seconds of emitting
    bool looping = false;
    bool playOnEnable = true;
    float startDelay = 0;
    int burst = 0;             // number of particles at the beginning
    float rate = 10;           // particles per second after that
    Vector2 life{0.5f, 1};     // in seconds; ranges are from lowest to highest
    Vector2 speed{1, 2};       // in units per second
    float direction = 90;      // in degrees, counterclockwise from the right
    float spread = 60;         // in degrees
    Vector2 area;              // particles begin anywhere in a box of this size
    float gravity = 0;         // downward acceleration, in units per second²
    Vector2 size{0.2f, 0.3f};  // width
    float endSize = 1;         // factor for the size at the end of a life
    Vector2 spin;              // in degrees per second
    Color color;
    Color endColor{1, 1, 1, 0};

    State state = State::Stopped;
    float time = 0;
    float pendingParticles = 0;  // fraction of a particle that is still to be emitted
    std::vector<Particle> particles;
    mutable std::minstd_rand chance;  // separate, so that effects do not change the game's random numbers
    DESCRIBE(ParticleEffect, Drawable, sprites, duration, looping, playOnEnable, startDelay, burst, rate, life, speed, direction, spread,
             area, gravity, size, endSize, spin, color, endColor, Play, Pause, Stop, Clear)
};
