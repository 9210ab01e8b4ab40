// A place to which a quest sends the player. A flag is shown there while the quest is active. The place is reached
// when a helper walks up to it.
#pragma once

#include "game/shell/touch/TapMarkers.h"
#include "runtime/scene/Collider.h"
#include "runtime/scene/SceneEvent.h"

class QuestZoneComplete : public Component, public IContactListener, public ISkipColliderOnClick {
public:
    // Also finds a zone that was reached and is hidden. Empty if the island has none for this quest.
    static Handle<QuestZoneComplete> Find(std::string_view questId);

    void Hide() { Object().SetActive(false); }

    void OnFirstFrame() override;
    void OnContactBegin(Collider& other) override;

private:
    Routine FollowQuest();
    void SetOpen(bool open);

    std::string questId;  // by default the object's name on the map
    Handle<SceneObject> marker;
    SceneEvent onCharacterHitCollider;
    DESCRIBE(QuestZoneComplete, Component, questId, marker, onCharacterHitCollider, Hide)
};
