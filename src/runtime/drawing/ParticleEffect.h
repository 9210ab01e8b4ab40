// Many small pictures that fly out of a place: chips of a felled tree, sparks, confetti, the tail of a flying icon.
// All operations include the effects on the objects below.
#pragma once

#include <random>

#include "runtime/drawing/Drawable.h"
#include "runtime/drawing/Sprite.h"

class ParticleEffect : public Drawable {
public:
    void Play();  // from the beginning, unless it is only paused
    void Pause();
    void Stop();   // nothing new; what flies ends by itself
    void Clear();  // what flies is gone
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

    std::vector<Sprite> sprites;  // one of them by chance
    float duration = 1;           // of emitting
    bool looping = false;
    bool playOnEnable = true;
    float startDelay = 0;
    int burst = 0;          // so many at once at the beginning
    float rate = 10;        // so many a second after that
    Vector2 life{0.5f, 1};  // ranges are lowest and highest
    Vector2 speed{1, 2};
    float direction = 90;  // degrees, against the clock from the right
    float spread = 60;     // degrees
    Vector2 area;          // they begin anywhere in a box of this size
    float gravity = 0;
    Vector2 size{0.2f, 0.3f};  // width
    float endSize = 1;         // times the size at the end of its life
    Vector2 spin;              // degrees a second
    Color color;
    Color endColor{1, 1, 1, 0};
    bool follows = false;  // what flies moves on with the object

    State state = State::Stopped;
    float time = 0;
    float owed = 0;  // parts of particles that were not due yet
    std::vector<Particle> particles;
    mutable std::minstd_rand chance;  // its own, since the looks must not change what the game rolls
    DESCRIBE(ParticleEffect, Drawable, sprites, duration, looping, playOnEnable, startDelay, burst, rate, life, speed, direction, spread,
             area, gravity, size, endSize, spin, color, endColor, follows, Play, Pause, Stop, Clear)
};
