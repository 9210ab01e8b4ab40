#include "game/quests/side/SideQuestListener.h"

#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/quests/side/SideQuestRun.h"
#include "game/rewards/ItemProp.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "runtime/base/Preferences.h"
#include "runtime/ui/Pointer.h"

namespace {
std::string FirstReachKey(int mapId) { return "SideQuestReachRequirementFirstTime" + std::to_string(mapId); }
}

SideQuestListener::SideQuestListener(QuestData quest, Record<SideQuestElementState> saved)
    : data(std::move(quest)), state(std::move(saved)) {
    if (data.type <= int(AchievementType::ConsumeItem)) ListenTo(MessageOfType(data.type));
    // A building exists before it is announced, and the game may have been closed in between.
    if (AchievementType(data.type) == AchievementType::BuildHouse)
        state->progress = std::max(state->progress, DataWrapperBuilding::GetBuildingLevel(data.requirement.id));
}

bool SideQuestListener::HasReachedOnce(int mapId) { return Preferences::GetInt(FirstReachKey(mapId)) != 0; }

void SideQuestListener::HandleMessage(const Message& message) {
    if (message.Get<std::string>(0) == data.requirement.id) Count(message);
    if (state->progress < data.requirement.count || HasReachedOnce(data.mapId)) return;
    Preferences::SetInt(FirstReachKey(data.mapId), 1);
    MessageManager::SendMessage({QenMessageType::OnSideQuestReachRequirementFirstTime});
}

void SideQuestListener::Count(const Message& message) {
    const bool wasOpen = state->progress < data.requirement.count;
    state->progress = ProgressAfter(message, data.requirement.id, state->progress);
    if (wasOpen && sideQuestIcon) FlyPoints(message);
    const bool hasAmount = message.type != QenMessageType::OnMiningResource && message.type != QenMessageType::OnBuildHouse;
    if (!hasAmount || message.Get<int>(1) >= 1) MessageManager::SendMessage({QenMessageType::OnProgressSideQuest, data.id});
}

void SideQuestListener::FlyPoints(const Message& message) const {
    const CountObject& points = SideQuestRun::PointsOf(data);
    const auto fly = [&](int steps, ItemProp::Place from, bool isOverlay) {
        const int count = std::min(steps, ItemProp::MAX_PROP_COUNT) * (points.count / data.requirement.count);
        ItemProp::SpawnTo(*sideQuestIcon, {points.id, count}, from, isOverlay);
    };
    const bool isHarvest = message.type == QenMessageType::OnMiningResource;
    const int steps = isHarvest || message.type == QenMessageType::OnStartCrafting ? 1 : message.Get<int>(1);
    if (message.Has<Vector2Int>(1))
        return fly(steps, ItemProp::OnScreen(GridBuildSystem::CellToWorld(message.Get<Vector2Int>(1)) + Vector3{0, 1}), false);
    if (!isHarvest && message.type != QenMessageType::OnBuildHouse) return fly(steps, Vector3(Pointer::Position()), true);
    if (const auto building = MapManager::Instance()->GetBuildingById(data.requirement.id))
        fly(steps, ItemProp::OnScreen(building->Object()), false);
}
