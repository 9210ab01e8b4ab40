// Grayson's list in the cave, which opens the decor quests. Their experience builds his workbench. The list appears at a
// certain level, is unlocked by a quest, and then opens once automatically. It has a badge while a step can be claimed.
#pragma once

#include "game/quests/decor/DecorQuestListener.h"
#include "runtime/scene/Component.h"

class DecorQuestController : public Component, public IMessageHandle {
public:
    void OnClick();
    // Starts counting for the quests that have begun.
    void InitDecorQuest();
    // Begins the quests whose previous quests are far enough. Obstacles that these quests need show their hammer from now on.
    void SpawnNewQuest();
    static bool IsPopupInactive();

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnEnabled() override;

private:
    bool HasLevel() const;
    bool IsUnlocked() const;
    void Begin();
    void ListenFor(const RecordList<DecorQuestStateElement>& quests);
    Routine KeepBadge();

    int unlockLevel = 0;
    std::string idBuilding;
    std::string questIdRequire;
    Handle<SceneObject> noti;
    std::vector<std::shared_ptr<DecorQuestListener>> listeners;
    bool isInitialized = false;
    DESCRIBE(DecorQuestController, Component, unlockLevel, idBuilding, questIdRequire, noti, OnClick)
};
