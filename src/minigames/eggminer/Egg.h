// What lies in the earth of the egg mine, one by one, and the texts in which levels are written.
#pragma once

#include "runtime/base/EnumNames.h"
#include "runtime/base/Math.h"

namespace EggsMiner {
enum class TypeEgg {
    Egg_golden_small,
    Egg_golden_medium,
    Egg_golden_big,
    Egg_stone_small,
    Egg_stone_medium,
    Egg_stone_big,
    Egg_magic,    // any number of points
    Egg_mystery,  // points, hooks or something for the island
    Egg_diamond,
    bubble,  // holds something for the island
    rabbit,  // walks to and fro
};

// What a bubble can hold, by its id.
enum class TypeRewardBubble { t_01, t_02, ss_000, ss_001, s_001, s_002, s_008, bomb_1, bomb_2, bomb_3 };

struct Egg {
    TypeEgg typeEgg = TypeEgg::Egg_golden_small;
    Vector2 position;  // from where the claw hangs
    float angle = 0;   // degrees

    int point = 0;
    float weight = 1;  // seconds until the claw is back with it
    int amountReward = 0;
    TypeRewardBubble typeRewardBubble = TypeRewardBubble::t_01;
    std::string typeRewardRandom;  // what has been drawn for a mystery egg

    // The rabbit's way. Its limits are those of the screen, however large the field is shown.
    float speed = 2, leftLimit = -5, rightLimit = 5;
    bool movingRight = true;

    float Radius() const;
};

// --- As levels are written ---

struct ObjectData {
    std::string objectType;  // "Egg", "Bubble" or "Rabbit"
    Vector3 position;
    Quaternion rotation;
    int amount = 0;
    std::string typeEgg;
    std::string typeRewardBubble;
    bool hasRabbit = false;
    float speed = 0, leftLimit = 0, rightLimit = 0;
    bool movingRight = false;
    FIELDS(ObjectData, objectType, position, rotation, amount, typeEgg, typeRewardBubble, hasRabbit, speed, leftLimit, rightLimit,
           movingRight)
};

struct LevelData {
    std::string levelName;  // "Level_1"
    std::vector<ObjectData> objects;
    FIELDS(LevelData, levelName, objects)
};
}
ENUM_NAMES(EggsMiner::TypeEgg, Egg_golden_small, Egg_golden_medium, Egg_golden_big, Egg_stone_small, Egg_stone_medium, Egg_stone_big,
           Egg_magic, Egg_mystery, Egg_diamond, bubble, rabbit)
ENUM_NAMES(EggsMiner::TypeRewardBubble, t_01, t_02, ss_000, ss_001, s_001, s_002, s_008, bomb_1, bomb_2, bomb_3)
