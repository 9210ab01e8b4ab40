// Tasks that the bot cannot do, carried out through the operations that taps call. The bot gathers the items that are needed. Each call
// is one attempt; the caller repeats it as long as there is progress.
#pragma once

#include "game/catalog/quests/QuestData.h"
#include "game/save/quests/QuestStates.h"
#include "runtime/base/Routine.h"

class Chores {
public:
    static constexpr double timeout = 30;  // seconds without progress after which a task is given up

    // True if an island is loaded and not being left.
    static bool IsIslandLoaded();
    static int Island();
    // Waits until the bot has done all that it can, or only an errand is left.
    static Routine WaitForBot();

    static Routine WorkOn(QuestData quest);
    static Routine Sail(int mapId);
    // Pauses the game for a day. After such a long absence, the game reloads the home island by itself.
    static Routine ComeBackTomorrow();

private:
    static Routine Do(AchievementType type, CountObject goal);
    // Gathers items until the player owns the wanted number, if that is possible.
    static Routine Fetch(CountObject wanted);
    static void BuyWhatComesByChance(const std::string& id);
    static Routine PlaceDecoration(std::string id);
    static Routine SpinWheel();
    static Routine FillOrder(std::string boardId);
    static Routine UseBooster(std::string id);
    static Routine DoDecorQuest();
};
