// Counts the progress of one side quest. With every step, a share of its points flies to the island's icon.
#pragma once

#include "game/catalog/quests/QuestData.h"
#include "game/quests/GoalListener.h"
#include "game/save/quests/QuestStates.h"
#include "runtime/scene/SceneObject.h"

class SideQuestListener : public GoalListener {
public:
    SideQuestListener(QuestData quest, Record<SideQuestElementState> saved);

    // Returns whether any side quest of that island was ever finished.
    static bool HasReachedOnce(int mapId);
    void HandleMessage(const Message& message) override;

    Handle<SceneObject> sideQuestIcon;

private:
    void Count(const Message& message);
    void FlyPoints(const Message& message) const;

    QuestData data;
    Record<SideQuestElementState> state;
};
