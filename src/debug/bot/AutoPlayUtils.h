// Helpers of the bot: finding paths through objects that can be cleared, closing popups, and starting another task.
#pragma once

#include "debug/bot/AutoPlayController.h"
#include "game/catalog/Found.h"
#include "game/catalog/quests/QuestData.h"

class Popup;

class AutoPlayUtils {
public:
    // --- Paths ---
    struct Node {
        Vector2Int position;
        int G = 0;  // the cost from the start
        const Node* parentNode = nullptr;
    };
    static constexpr Vector2Int invalid{9999, 9999};

    // Returns the path from `target` back to `start`, through as few objects as possible. Empty if there is none.
    static std::vector<Vector2Int> FindIsometricPathThroughObstacle(Vector2Int start, Vector2Int target, const SceneObject* exclude);
    static int GetTotalEstimatedCost(const Node* node, Vector2Int target);
    // Returns `invalid` for neighbours that cannot be entered.
    static std::array<Vector2Int, 4> GetAllFourNeighbors(const Node& node, const SceneObject* exclude);
    // True if the cell holds the excluded object, or only objects that the player can clear now.
    static bool IsTileBruteForceMovable(Vector2Int cell, const SceneObject* exclude);

    // --- Popups ---
    static void CloseAllPopup();
    static bool IsClosedByBot(const Popup& popup);

    // Saves immediately, also in the snapshot of a running tutorial. Call this after taking back what was lent to the bot.
    static void SaveGemsAndEnergy();

    // True if the player has the level and the quest that an entry of a catalogue requires.
    template<class Data> static bool IsUnlocked(const Data& data) { return IsUnlocked(data.unlockLevel, data.unlockQuest); }

    // Starts the task `T` with an internal quest, which exists only for the bot. The calling state ends and is not resumed.
    template<class T> static void PlaySmallTask(const std::string& id, int count, AchievementType type) {
        QuestData quest;
        quest.id = id;
        quest.requirement = {id, count};
        quest.type = int(type);
        AutoPlayController::Instance()->GetState<T>().Activate(Found(quest), std::make_shared<QuestState>(quest));
    }

private:
    static bool IsUnlocked(int level, const std::string& quest);
};
