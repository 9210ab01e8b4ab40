// Grayson's list in the cave: the decor quests, whose experience builds his bench. It is there from a level on, opens
// after a quest, the first time by itself, and carries a badge while a step can be claimed.
#pragma once

#include "game/quests/decor/DecorQuestListener.h"
#include "runtime/scene/Component.h"

class DecorQuestController : public Component, public IMessageHandle {
public:
    void OnClick();
    // The quests that have begun count from now on.
    void InitDecorQuest();
    // Begins those whose forerunners are far enough. What they ask for shows its hammer from now on.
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
