// Counts for one side quest, and lets a share of its points fly to the island's icon with every step.
#pragma once

#include "game/catalog/quests/QuestData.h"
#include "game/quests/GoalListener.h"
#include "game/save/quests/QuestStates.h"
#include "runtime/scene/SceneObject.h"

class SideQuestListener : public GoalListener {
public:
    SideQuestListener(QuestData quest, Record<SideQuestElementState> saved);

    // Some side quest of that island has been finished.
    static bool HasReachedOnce(int mapId);
    void HandleMessage(const Message& message) override;

    Handle<SceneObject> sideQuestIcon;

private:
    void Count(const Message& message);
    void FlyPoints(const Message& message) const;

    QuestData data;
    Record<SideQuestElementState> state;
};
