// The earth below the claw, and how the claw flies through it. No scene is needed: the board shows the same field in which a
// player on paper aims. All places count from where the claw hangs.
#pragma once

#include "minigames/eggminer/MinerConfig.h"

namespace EggsMiner {
class EggField {
public:
    // How large it is shown: smaller on a squarish screen, which sees less to the sides.
    static float ScaleFor(Vector2 screen) { return screen.y / screen.x >= 0.6f ? 0.65f : 0.9f; }

    EggField() = default;
    // Points and prizes that are left to chance are drawn here. What nobody knows is left out.
    EggField(const LevelData& level, const ConfigEggsMinerReward& config);
    LevelData ToLevel(const std::string& levelName) const;

    const std::vector<std::shared_ptr<Egg>>& Eggs() const { return eggs; }
    bool IsEmpty() const { return eggs.empty(); }
    void Remove(const std::shared_ptr<Egg>& egg) { std::erase(eggs, egg); }
    // Rabbits go on.
    void Walk(float seconds);
    // An independent one, to try shots in.
    EggField Copy() const;

    float scale = 0.9f;

    // --- Cells, for whoever lays out a level ---
    static Vector3 GetWorldPosition(int x, int y);
    static Vector2Int GetCellPosition(Vector3 worldPos);

private:
    std::vector<std::shared_ptr<Egg>> eggs;
};

// One shot of the claw, from where it hangs until it touches something or has missed.
class Shot {
public:
    static constexpr float rotateSpeed = 1, moveSpeed = 14;  // of the swing, in radians of its sine; of a shot
    static constexpr float reach = 1.1f;                     // how far below its hinge the claw grips
    // How the claw swings at that time: degrees, 0 hangs down.
    static float AngleAt(double gameSeconds) { return float(std::sin(gameSeconds * rotateSpeed) * 90); }

    explicit Shot(float degrees);
    // Flies on for so long, in steps so short that nothing is missed, and tells what it touches first.
    std::shared_ptr<Egg> Fly(EggField& field, float seconds);
    float Length() const { return length; }
    bool HasMissed(const EggField& field) const { return length * field.scale > longest; }

private:
    static constexpr float longest = 25, step = 0.01f, radius = 0.4f;

    Vector2 direction;
    float length = 0;
};
}
