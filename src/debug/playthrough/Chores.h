// What a player does and the bot does not, by the player's own operations. Whatever has to be gathered for it, the bot is
// sent for. Each chore is one try: whoever wants a quest done asks again as long as things move.
#pragma once

#include "game/catalog/quests/QuestData.h"
#include "game/save/quests/QuestStates.h"
#include "runtime/base/Routine.h"

class Chores {
public:
    static constexpr double patience = 30;  // seconds in which nothing moves, after which something is given up

    // An island stands, and is not being left.
    static bool IsAshore();
    static int Island();
    // The bot has done all that it can, or has nothing but an errand.
    static Routine WaitForBot();

    static Routine WorkOn(QuestData quest);
    static Routine Sail(int mapId);
    // The game is put away for a day, after which it begins anew at home by itself.
    static Routine ComeBackTomorrow();

private:
    static Routine Do(AchievementType type, CountObject goal);
    // So many are owned afterwards, if they can be had.
    static Routine Fetch(CountObject wanted);
    static void BuyWhatComesByChance(const std::string& id);
    static Routine PlaceDecoration(std::string id);
    static Routine SpinWheel();
    static Routine FillOrder(std::string boardId);
    static Routine UseBooster(std::string id);
    static Routine DoDecorQuest();
};
