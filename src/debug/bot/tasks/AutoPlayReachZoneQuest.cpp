#include "debug/bot/tasks/AutoPlayReachZoneQuest.h"

#include "debug/bot/AutoPlayController.h"
#include "debug/bot/AutoPlayFindPathToObject.h"
#include "game/characters/Character.h"
#include "game/characters/CharacterController.h"
#include "game/island/GridBuildSystem.h"
#include "game/quests/main/QuestZoneComplete.h"
#include "game/save/player/CharacterName.h"
#include "runtime/scene/Collider.h"

REGISTER(AutoPlayReachZoneQuest)

void AutoPlayReachZoneQuest::Activate(Record<QuestState> state) {
    if (!state) return;
    AutoPlayState::Activate();
    questState = state;
    AutoPlayController::CurrentState() = Object().name;
    zoneComplete = QuestZoneComplete::Find(state->id);
}

Vector2Int AutoPlayReachZoneQuest::Goal() const {
    const std::vector<Vector2> outline = zoneComplete->Get<Collider>()->Outline();
    const auto [left, right] = std::ranges::minmax(outline, {}, &Vector2::x);
    const auto [bottom, top] = std::ranges::minmax(outline, {}, &Vector2::y);
    return GridBuildSystem::WorldToCell({(left.x + right.x) / 2, (bottom.y + top.y) / 2});
}

void AutoPlayReachZoneQuest::Tick() {
    if (!zoneComplete || !questState || questState->isCompleted) return Finish();
    Character& peter = *CharacterController::Instance()->GetCharacter(CharacterName::Peter);
    if (Character::Path path; peter.CanMoveTo(Goal(), path)) peter.Stroll(path, false);
    else Machine().GetState<AutoPlayFindPathToObject>().Activate(Goal());
}
