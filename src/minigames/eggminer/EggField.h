// Simulates the objects in the earth and the flight of the claw. It works without a scene, so the board and the simulated player of the
// tests share it. All positions are relative to the hinge of the claw.
#pragma once

#include "minigames/eggminer/MinerConfig.h"

namespace EggsMiner {
class EggField {
public:
    // The scale on the screen: smaller if the screen is 5:3 or narrower, because there is less room at the sides.
    static float ScaleFor(Vector2 screen) { return screen.y / screen.x >= 0.6f ? 0.65f : 0.9f; }

    EggField() = default;
    // Chooses random points and prizes. Objects of unknown kinds are skipped.
    EggField(const LevelData& level, const ConfigEggsMinerReward& config);
    LevelData ToLevel(const std::string& levelName) const;

    const std::vector<std::shared_ptr<Egg>>& Eggs() const { return eggs; }
    bool IsEmpty() const { return eggs.empty(); }
    void Remove(const std::shared_ptr<Egg>& egg) { std::erase(eggs, egg); }
    // Moves the rabbits.
    void Walk(float seconds);
    // An independent copy, for trying a shot.
    EggField Copy() const;

    float scale = 0.9f;

    // --- Grid cells, for designing levels ---
    static Vector3 GetWorldPosition(int x, int y);
    static Vector2Int GetCellPosition(Vector3 worldPos);

private:
    std::vector<std::shared_ptr<Egg>> eggs;
};

// One shot of the claw, from the hinge until it touches an object or has missed.
class Shot {
public:
    static constexpr float rotateSpeed = 1, moveSpeed = 14;  // per second: phase of the swing in radians, length of a shot in units
    static constexpr float reach = 1.1f;                     // from the hinge to the grip of the claw
    // The angle of the swinging claw in degrees; 0 points down.
    static float AngleAt(double gameSeconds) { return float(std::sin(gameSeconds * rotateSpeed) * 90); }

    explicit Shot(float degrees);
    // Continues the flight, in steps that are too short to skip an object. Returns the first object touched, or null.
    std::shared_ptr<Egg> Fly(EggField& field, float seconds);
    float Length() const { return length; }
    bool HasMissed(const EggField& field) const { return length * field.scale > longest; }

private:
    static constexpr float longest = 25, step = 0.01f, radius = 0.4f;

    Vector2 direction;
    float length = 0;
};
}
