// The catalogues of brick-break: the walls, the rockets and the rewards of each level.
#pragma once

#include "game/core/CountStruct.h"
#include "minigames/brickbreak/BrickGameData.h"
#include "minigames/kit/HammerPrices.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"

namespace BrickBreak {
constexpr int lastLevel = 29;
constexpr int smallestSide = 3, largestSide = 6;
constexpr std::string_view hammer = "hammer";

using ConfigBrickEvent = HammerPrices;

struct MilestoneConfig {
    int level = 0;
    std::vector<CountStruct> rewards;
    FIELDS(MilestoneConfig, level, rewards)
};
struct ConfigBrickBreakRewards {
    std::vector<MilestoneConfig> milestones;
    CountStruct finalReward;
    std::vector<SaleTier> saleTiers;
    FIELDS(ConfigBrickBreakRewards, milestones, finalReward, saleTiers)
};

struct RocketConfig {
    int level = 0;
    int blockPerFullProgress = 0;  // hits needed to fill the bar
    int rocketsPerLaunch = 0;
    FIELDS(RocketConfig, level, blockPerFullProgress, rocketsPerLaunch)
};

// --- Walls. Cell (0, 0) is at the lower left; positions are in units of the level tool ---

// The rotation of an egg, in quarter turns clockwise.
enum class EggRotationEnum { Up, Right, Down, Left };

struct BoardEntityConfig {
    int size = 0;
    Vector3 position;
    Vector3 boardOriginPos;
    FIELDS(BoardEntityConfig, size, position, boardOriginPos)
};
struct BrickEntityConfig {
    int state = 0;
    Vector3 spawnPosition;
    Vector2Int cellPos;
    FIELDS(BrickEntityConfig, state, spawnPosition, cellPos)
};
struct EggEntityConfig {
    int level = 0;  // kind of egg, from 1
    Vector3 position;
    std::vector<Vector2Int> bricks;
    int rotation = 0;
    std::string id;
    FIELDS(EggEntityConfig, level, position, bricks, rotation, id)
};
struct LevelBrickConfig {
    int level = 0;
    BoardEntityConfig board;
    std::vector<BrickEntityConfig> bricks;
    std::vector<EggEntityConfig> eggs;
    FIELDS(LevelBrickConfig, level, board, bricks, eggs)
};

// --- Positions on a wall ---

constexpr float pitch = 1.2f;  // size of a cell
constexpr Vector3 GetWorldPosition(Vector2Int cell, Vector3 boardOrigin) {
    return {boardOrigin.x + float(cell.x) * pitch + pitch / 2, boardOrigin.y + float(cell.y) * pitch + pitch / 2, boardOrigin.z};
}
inline Vector2Int GetCellPosition(Vector3 place, Vector3 boardOrigin) {
    const auto cell = [](float distance) { return int(std::nearbyint((distance - pitch / 2) / pitch)); };
    return {cell(place.x - boardOrigin.x), cell(place.y - boardOrigin.y)};
}
constexpr float GetZRotation(EggRotationEnum rotation) { return float(int(rotation)) * -90; }
constexpr Vector2Int GetEggSize(EggRotationEnum rotation, Vector2Int size) {
    return rotation == EggRotationEnum::Right || rotation == EggRotationEnum::Left ? Vector2Int{size.y, size.x} : size;
}
// The size of each kind of egg in cells, unrotated. `SizeOfEgg` returns {0, 0} for an unknown kind.
constexpr Vector2Int eggSizes[] = {{1, 1}, {1, 2}, {2, 2}, {2, 3}, {3, 3}};
constexpr int eggKinds = int(std::size(eggSizes));
constexpr Vector2Int SizeOfEgg(int kind) { return kind >= 1 && kind <= eggKinds ? eggSizes[kind - 1] : Vector2Int{}; }

// --- Positions as text: "0.6, -1.8, 0" and "3, 4" ---

inline std::string ConvertPositionToString(Vector3 position) {
    return ToText(position.x) + ", " + ToText(position.y) + ", " + ToText(position.z);
}
inline std::string ConvertPositionToString(Vector2Int cell) { return std::to_string(cell.x) + ", " + std::to_string(cell.y); }

// An invalid text is logged, and read as the origin.
inline Vector3 ConvertStringToVector3(std::string_view input) {
    const std::vector<std::string> parts = Split(input, ',');
    if (parts.size() != 3) {
        LogError("Invalid format! Expected format: \"x, y, z\"");
        return {};
    }
    const auto x = ParseDouble(Trim(parts[0])), y = ParseDouble(Trim(parts[1])), z = ParseDouble(Trim(parts[2]));
    if (x && y && z) return {float(*x), float(*y), float(*z)};
    LogError("Failed to parse numbers!");
    return {};
}
inline Vector2Int ConvertStringToVector2Int(std::string_view input) {
    const std::vector<std::string> parts = Split(input, ',');
    if (parts.size() != 2) {
        LogError("Invalid format! Expected format: \"x, y\"");
        return {};
    }
    const auto x = ParseInt(Trim(parts[0])), y = ParseInt(Trim(parts[1]));
    if (x && y && std::in_range<int>(*x) && std::in_range<int>(*y)) return {int(*x), int(*y)};
    LogError("Failed to parse integers!");
    return {};
}

// --- Checks of packaged and remote catalogues; they throw for invalid ones ---

// Checks the bricks of a wall, but not its eggs. Returns the bricks' states.
inline std::map<Vector2Int, int> CheckBricks(const LevelBrickConfig& level) {
    const std::string wall = "wall " + std::to_string(level.level);
    const int size = level.board.size;
    Require(size >= smallestSide && size <= largestSide, wall,
            "needs " + std::to_string(smallestSide) + " to " + std::to_string(largestSide) + " cells on each side");

    std::map<Vector2Int, int> states;
    for (const BrickEntityConfig& brick : level.bricks) {
        const Vector2Int cell = brick.cellPos;
        const std::string name = "brick (" + ConvertPositionToString(cell) + ") of " + wall;
        Require(cell.x >= 0 && cell.y >= 0 && cell.x < size && cell.y < size, name, "is outside the board");
        Require(brick.state >= int(BrickStateEnum::Broken) && brick.state <= int(BrickStateEnum::Intact), name, "has an unknown state");
        Require(states.emplace(cell, brick.state).second, name, "is listed twice");
    }
    return states;
}

inline void Check(const LevelBrickConfig& level) {
    constexpr float tolerance = 0.01f;
    const std::string wall = "wall " + std::to_string(level.level);
    Require(level.level >= 1 && level.level <= lastLevel, wall, "is not a level from 1 to " + std::to_string(lastLevel));
    Require(!level.eggs.empty(), wall, "has no egg");
    const std::map<Vector2Int, int> states = CheckBricks(level);

    std::set<std::string> ids;
    std::set<Vector2Int> covered;
    for (const EggEntityConfig& egg : level.eggs) {
        const std::string name = "egg \"" + egg.id + "\" of " + wall;
        Require(!egg.id.empty() && ids.insert(egg.id).second, name, "needs a unique id");
        Require(egg.rotation >= int(EggRotationEnum::Up) && egg.rotation <= int(EggRotationEnum::Left), name, "has an unknown rotation");
        const Vector2Int area = GetEggSize(EggRotationEnum(egg.rotation), SizeOfEgg(egg.level));
        Require(area.x > 0 && egg.bricks.size() == std::size_t(area.x * area.y), name, "needs one brick for each cell of its size");
        const Vector2Int corner = std::ranges::min(egg.bricks);
        Vector2 middle;
        for (const Vector2Int cell : egg.bricks) {
            const auto brick = states.find(cell);
            Require(brick != states.end() && brick->second > 0, name, "covers a cell without a brick");
            Require(covered.insert(cell).second, name, "overlaps another egg");
            const Vector2Int offset = cell - corner;
            Require(offset.x < area.x && offset.y >= 0 && offset.y < area.y, name, "does not have the shape of its kind");
            const Vector3 place = GetWorldPosition(cell, level.board.boardOriginPos);
            middle = middle + place.XY() * (1 / float(egg.bricks.size()));
        }
        Require(std::abs(egg.position.x - middle.x) < tolerance && std::abs(egg.position.y - middle.y) < tolerance, name,
                "is not centred on its bricks");
    }
}

inline void Check(const ConfigBrickBreakRewards& rewards) {
    constexpr std::size_t mostRewards = 3;
    Require(rewards.milestones.size() == std::size_t(lastLevel), "the rewards", "need one milestone for each level");
    for (std::size_t i = 0; i < rewards.milestones.size(); ++i) {
        const auto& [level, given] = rewards.milestones[i];
        Require(level == int(i) + 1 && !given.empty() && given.size() <= mostRewards, "milestone " + std::to_string(i + 1),
                "is missing, or has no rewards or too many");
    }
    Require(!rewards.finalReward.id.empty() && rewards.finalReward.count > 0, "the final reward", "is missing");
    SaleTier::Check(rewards.saleTiers);
}

inline void Check(const std::vector<RocketConfig>& rockets) {
    Require(rockets.size() == std::size_t(lastLevel), "the rockets", "need one entry for each level");
    for (std::size_t i = 0; i < rockets.size(); ++i)
        Require(rockets[i].level == int(i) + 1 && rockets[i].blockPerFullProgress > 0 && rockets[i].rocketsPerLaunch > 0,
                "the rockets of level " + std::to_string(i + 1), "need values above 0");
}
}
