/*
 * Follows the quest through its listener: the flag and collider are switched on when the listener
 * appears and off when it is gone. A contact in between sends a message with the quest's id, then
 * stores the visit in the achievement counter, fires the scene event and saves.
 */
#include "game/quests/main/QuestZoneComplete.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/characters/Character.h"
#include "game/core/MessageManager.h"
#include "game/quests/main/QuestListener.h"
#include "game/save/DataController.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/quests/DataWrapperQuest.h"

REGISTER(QuestZoneComplete)

Handle<QuestZoneComplete> QuestZoneComplete::Find(std::string_view questId) {
    for (const auto& zone : Scenes::FindAll<QuestZoneComplete>(true))
        if (zone->questId == questId) return zone;
    return {};
}

void QuestZoneComplete::OnFirstFrame() {
    if (questId.empty()) questId = Object().name;
    SetOpen(false);
    // For a completed quest no routine starts, so the place stays closed.
    if (!DataWrapperQuest::IsQuestCompleted(questId)) StartRoutine(FollowQuest());
}

// The collider is enabled only once the quest counts, so a helper who is already there also reaches the place.
Routine QuestZoneComplete::FollowQuest() {
    co_await Until([this] { return bool(QuestListener::Find(questId)); });
    SetOpen(true);
    co_await Until([this] { return !QuestListener::Find(questId); });
    SetOpen(false);
}

void QuestZoneComplete::SetOpen(bool open) {
    marker->SetActive(open);
    Get<Collider>()->SetEnabled(open);
}

void QuestZoneComplete::OnContactBegin(Collider& other) {
    const auto quest = ConfigWrapperQuest::GetQuestData(questId);
    if (!quest || !DataWrapperQuest::GetQuestState(questId)) return;
    const auto helper = other.Object().GetInParents<Character>();
    // Objects that are not characters, and characters not yet unlocked, do not count.
    if (!helper || !DataWrapperCharacter::IsCharacterUnlocked(helper->Name())) return;
    MessageManager::SendMessage({QenMessageType::OnReachQuestZone, questId});
    // Set to 1 and not added to, so repeated contacts do not count up.
    DataWrapperQuest::GetAchievement(AchievementType::ReachZone, quest->requirement.id)->count = 1;
    // If a handler hides the zone, QuestElement::WorkAround later takes that as reached.
    onCharacterHitCollider();
    DataController::SaveData(true);
}
