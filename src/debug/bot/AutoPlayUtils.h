// The bot's toolbox: ways through what can be cleared, closing its popups, and handing it over to another task.
#pragma once

#include "debug/bot/AutoPlayController.h"
#include "game/catalog/Found.h"
#include "game/catalog/quests/QuestData.h"

class Popup;

class AutoPlayUtils {
public:
    // --- Ways ---
    struct Node {
        Vector2Int position;
        int G = 0;  // the cost from the start
        const Node* parentNode = nullptr;
    };
    static constexpr Vector2Int invalid{9999, 9999};

    // From `target` back to `start`, through as few things as can be; empty where there is none.
    static std::vector<Vector2Int> FindIsometricPathThroughObstacle(Vector2Int start, Vector2Int target, const SceneObject* exclude);
    static int GetTotalEstimatedCost(const Node* node, Vector2Int target);
    // `invalid` for those that cannot be entered.
    static std::array<Vector2Int, 4> GetAllFourNeighbors(const Node& node, const SceneObject* exclude);
    // It holds the excluded object, or only what the player can clear now.
    static bool IsTileBruteForceMovable(Vector2Int cell, const SceneObject* exclude);

    // --- Popups ---
    static void CloseAllPopup();
    static bool IsClosedByBot(const Popup& popup);

    // After what was lent to the bot is taken back. At once, and also into the save from before a running tutorial.
    static void SaveGemsAndEnergy();

    // The player has the level and the quest that a record of the catalogues asks for.
    template<class Data> static bool IsUnlocked(const Data& data) { return IsUnlocked(data.unlockLevel, data.unlockQuest); }

    // Gives the task `T` a quest that the game knows nothing of. The state that calls this is left for good.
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
