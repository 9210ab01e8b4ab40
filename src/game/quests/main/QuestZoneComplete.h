// A place to which a quest sends the player. A flag stands there while the quest is going on; it is reached when a helper
// walks up to it.
#pragma once

#include "game/shell/touch/TapMarkers.h"
#include "runtime/scene/Collider.h"
#include "runtime/scene/SceneEvent.h"

class QuestZoneComplete : public Component, public IContactListener, public ISkipColliderOnClick {
public:
    // Also one that was reached and is hidden; empty where the island has none.
    static Handle<QuestZoneComplete> Find(std::string_view questId);

    void Hide() { Object().SetActive(false); }

    void OnFirstFrame() override;
    void OnContactBegin(Collider& other) override;

private:
    Routine FollowQuest();
    void SetOpen(bool open);

    std::string questId;  // its name on the map, unless another is given
    Handle<SceneObject> marker;
    SceneEvent onCharacterHitCollider;
    DESCRIBE(QuestZoneComplete, Component, questId, marker, onCharacterHitCollider, Hide)
};
