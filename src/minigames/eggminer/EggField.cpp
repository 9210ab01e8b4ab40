/*
 * Turns level texts into a field of eggs and back, moves the rabbits, and finds what a shot
 * touches. The constructor reads the kind and place of each object and lets AssignWorth add points
 * and weight from the config. Shot::Fly moves the claw and the field together in small steps, so
 * both have to advance through it during a shot. Positions are relative to the hinge, while a
 * rabbit's speed and limits are in screen units and are converted by the scale.
 */
#include "minigames/eggminer/EggField.h"

#include "game/core/Utils.h"
#include "runtime/base/Random.h"

namespace EggsMiner {
namespace {
constexpr Vector3 hinge{0, 5};  // position of the claw's hinge in the texts of levels
constexpr float cellSize = 1.56f;
constexpr Vector3 firstCell{-3.1f, -3.66f};

// An unknown name leaves `value` as it was, so the caller's earlier value serves as the default.
template<class T> void ReadName(const std::string& name, T& value) {
    EnumNames<T>::Each([&](std::string_view known, T member) {
        if (known == name) value = member;
    });
}

// Bubbles and rabbits are known by `objectType`, eggs by `typeEgg`. Returns false for an unknown kind.
bool ReadKind(const ObjectData& object, TypeEgg& kind) {
    if (object.objectType == "Bubble") kind = TypeEgg::bubble;
    else if (object.objectType == "Rabbit") kind = TypeEgg::rabbit;
    else {
        // Bubble marks "not found" here. It is no valid kind for an "Egg", so an unknown name and
        // a wrong one are refused by the same test.
        kind = TypeEgg::bubble;
        ReadName(object.typeEgg, kind);
        return object.objectType == "Egg" && kind != TypeEgg::bubble && kind != TypeEgg::rabbit;
    }
    return true;
}

std::string ObjectTypeOf(TypeEgg kind) { return kind == TypeEgg::bubble ? "Bubble" : kind == TypeEgg::rabbit ? "Rabbit" : "Egg"; }

// A fixed entry in the config comes first, even for a magic or mystery egg. A kind that fits no
// branch keeps 0 points and a weight of 1.
void AssignWorth(Egg& egg, const ConfigEggsMinerReward& config) {
    if (const EggInfo* info = config.InfoOf(egg.typeEgg)) {
        egg.point = info->point;
        egg.weight = float(info->weight);
    } else if (egg.typeEgg == TypeEgg::Egg_magic) {
        egg.point = config.egg_magic.minPoint < config.egg_magic.maxPoint
                        ? Random::Range(config.egg_magic.minPoint, config.egg_magic.maxPoint)
                        : config.egg_magic.minPoint;
        egg.weight = float(config.egg_magic.weight);
    } else if (egg.typeEgg == TypeEgg::Egg_mystery) {
        const auto& rewards = config.egg_mystery.rewards;
        // The list must not be empty, as one entry is always drawn.
        const RewardAny& drawn = rewards[std::size_t(Random::Range(0, int(rewards.size())))];
        egg.typeRewardRandom = drawn.id;
        egg.amountReward = drawn.count;
    }
}
}

float Egg::Radius() const {
    switch (typeEgg) {
        case TypeEgg::Egg_golden_small:
        case TypeEgg::Egg_stone_small:
        case TypeEgg::Egg_diamond: return 0.6f;
        case TypeEgg::Egg_golden_big:
        case TypeEgg::Egg_stone_big: return 1.3f;
        // Covers the medium eggs, magic and mystery eggs, bubbles and rabbits.
        default: return 0.9f;
    }
}

EggField::EggField(const LevelData& level, const ConfigEggsMinerReward& config) {
    for (const ObjectData& object : level.objects) {
        Egg egg;
        if (!ReadKind(object, egg.typeEgg)) continue;
        // With the hinge at (0, 5), a text position of (1, 2) becomes (1, -3).
        egg.position = (object.position - hinge).XY();
        egg.angle = object.rotation.FlatDegrees();
        egg.amountReward = object.amount;
        ReadName(object.typeRewardBubble, egg.typeRewardBubble);
        if (egg.typeEgg == TypeEgg::rabbit) {
            egg.speed = object.speed;
            egg.leftLimit = object.leftLimit;
            egg.rightLimit = object.rightLimit;
            egg.movingRight = object.movingRight;
        }
        // Must follow the reading of the amount, because a mystery egg replaces it with the amount
        // of the drawn reward.
        AssignWorth(egg, config);
        eggs.push_back(std::make_shared<Egg>(egg));
    }
}

// Points, weights and the id of a mystery reward are not written. Loading the result assigns them
// again, so random values may differ.
LevelData EggField::ToLevel(const std::string& levelName) const {
    LevelData level{.levelName = levelName};
    for (const auto& egg : eggs) {
        ObjectData& object = level.objects.emplace_back();
        object.objectType = ObjectTypeOf(egg->typeEgg);
        object.position = hinge + Vector3(egg->position);
        object.rotation = Quaternion::Flat(egg->angle);
        object.amount = egg->amountReward;
        object.typeEgg = NameOfValue(egg->typeEgg);
        object.typeRewardBubble = NameOfValue(egg->typeRewardBubble);
        if (egg->typeEgg != TypeEgg::rabbit) continue;
        object.hasRabbit = true;
        object.speed = egg->speed;
        object.leftLimit = egg->leftLimit;
        object.rightLimit = egg->rightLimit;
        object.movingRight = egg->movingRight;
    }
    return level;
}

void EggField::Walk(float seconds) {
    for (const auto& egg : eggs) {
        if (egg->typeEgg != TypeEgg::rabbit) continue;
        // At scale 2, a speed of 2 moves the rabbit 1 field unit per second, which is 2 on the
        // screen.
        egg->position.x += (egg->movingRight ? 1 : -1) * egg->speed * seconds / scale;
        const float x = egg->position.x * scale;
        // The direction is set and not flipped, so a rabbit that is still beyond a limit on the
        // next step keeps walking back.
        if (x >= egg->rightLimit) egg->movingRight = false;
        else if (x <= egg->leftLimit) egg->movingRight = true;
    }
}

EggField EggField::Copy() const {
    EggField copy = *this;
    // Copying the field copies only the shared pointers. Each egg is duplicated, so that changes
    // to one field do not reach the other.
    for (auto& egg : copy.eggs) egg = std::make_shared<Egg>(*egg);
    return copy;
}

Vector3 EggField::GetWorldPosition(int x, int y) { return {float(x) * cellSize + firstCell.x, float(y) * cellSize + firstCell.y}; }

// Exactly between two cells, the even one is chosen.
Vector2Int EggField::GetCellPosition(Vector3 worldPos) {
    // Rounding comes before the cast, which alone would cut toward zero and pick the wrong cell.
    return {int(std::nearbyint((worldPos.x - firstCell.x) / cellSize)), int(std::nearbyint((worldPos.y - firstCell.y) / cellSize))};
}

Shot::Shot(float degrees) {
    const float turn = degrees * std::numbers::pi_v<float> / 180;
    // 0 degrees points straight down, (0, -1), and 90 degrees points to the right, (1, 0).
    direction = {std::sin(turn), -std::cos(turn)};
}

std::shared_ptr<Egg> Shot::Fly(EggField& field, float seconds) {
    while (seconds > 0 && !HasMissed(field)) {
        // Short steps keep the claw from jumping over an egg in a long frame. With a step of 0.02,
        // a frame of 0.05 seconds is split into 0.02, 0.02 and 0.01.
        const float now = std::min(seconds, step);
        seconds -= now;
        field.Walk(now);
        length += moveSpeed * now / field.scale;
        const Vector2 grip = direction * (reach + length);
        std::shared_ptr<Egg> touched;
        float deepest = 0;
        for (const auto& egg : field.Eggs()) {
            const Vector2 apart = egg->position - grip;
            // Positive when the circles of egg and claw overlap. The deepest overlap wins, and on
            // a tie the earlier egg is kept.
            const float depth = egg->Radius() + radius - std::hypot(apart.x, apart.y);
            if (depth <= deepest) continue;
            deepest = depth;
            touched = egg;
        }
        if (touched) return touched;
    }
    // Reached both when the time is used up and after a miss, so the caller has to ask HasMissed.
    return nullptr;
}
}
