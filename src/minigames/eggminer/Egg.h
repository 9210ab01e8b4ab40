// The objects that are buried in the egg mine, and the text format of the levels.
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
    Egg_magic,    // worth a random number of points
    Egg_mystery,  // contains points, hooks or an item of the main game
    Egg_diamond,
    bubble,  // contains an item of the main game
    rabbit,  // walks to and fro
};

// The items that a bubble can contain, named by their ids.
enum class TypeRewardBubble { t_01, t_02, ss_000, ss_001, s_001, s_002, s_008, bomb_1, bomb_2, bomb_3 };

struct Egg {
    TypeEgg typeEgg = TypeEgg::Egg_golden_small;
    Vector2 position;  // relative to the hinge of the claw
    float angle = 0;   // degrees

    int point = 0;
    float weight = 1;  // seconds until the claw is back with it
    int amountReward = 0;
    TypeRewardBubble typeRewardBubble = TypeRewardBubble::t_01;
    std::string typeRewardRandom;  // id of the random reward in a mystery egg

    // The walk of a rabbit. Speed and limits refer to the screen, whatever the scale of the field.
    float speed = 2, leftLimit = -5, rightLimit = 5;
    bool movingRight = true;

    float Radius() const;
};

// --- Text format of the levels ---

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
