#include "debug/bot/AutoPlayUtils.h"

#include "game/buildmenu/BuildingUI.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/crafting/lighthouse/LighthouseCraftingUI.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/crafting/salvage/SalvageUI.h"
#include "game/farm/plots/PlantingUI.h"
#include "game/island/IsometricPathFinding.h"
#include "game/objects/bridges/UpgradeBridgeUI.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/objects/resources/Mineral.h"
#include "game/objects/resources/MultipleCostMineralUI.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/Popup.h"
#include "game/travel/MapUIPopup.h"

namespace {
constexpr int mostSearchSteps = 5000, costOfAnObject = 50;

int CostOfEntering(Vector2Int cell) {
    const ObjectSet* objects = IsometricPathFinding::Instance()->TryGetObjectsAtTile(cell);
    return 1 + costOfAnObject * (objects ? objects->Count() : 0);
}

// False for a resource that grows again, such as a berry bush, and for one that costs a video.
bool CanBeRemoved(const Mineral& mineral) {
    std::set<std::string> stages;
    for (auto stage = mineral.Data(); stage; stage = ConfigWrapperResource::GetResourceData(stage->spawn))
        if (stage->cooldown > 0 || stage->cost.id == Constants::ID::AD_ID || !stages.insert(stage->id).second) return false;
    return true;
}

bool CanBeCleared(const SceneObject& object) {
    if (const auto mineral = object.Get<Mineral>()) return mineral->IsUnlocked() && CanBeRemoved(*mineral);
    const auto obstacle = object.Get<Obstacle>();
    return obstacle && (obstacle->Level() >= obstacle->LevelToNotBeObstacle() ||
                        AutoPlayUtils::IsUnlocked(*DataWrapperBuilding::GetCurrentBuildingData(obstacle->ID())));
}

// The open nodes of the path search. Of equally cheap nodes the first slot wins; a new node reuses the slot that was freed last.
class OpenNodes {
public:
    using Node = AutoPlayUtils::Node;

    void Add(Node& node) {
        if (freed.empty()) return slots.push_back(&node);
        slots[freed.back()] = &node;
        freed.pop_back();
    }

    Node* TakeCheapest(Vector2Int target) {
        const auto cheapest =
            std::ranges::min_element(slots, {}, [&](const Node* node) { return AutoPlayUtils::GetTotalEstimatedCost(node, target); });
        if (*cheapest) freed.push_back(std::size_t(cheapest - slots.begin()));
        return std::exchange(*cheapest, nullptr);
    }

private:
    std::vector<Node*> slots;
    std::vector<std::size_t> freed;
};

template<class... Kinds> struct PopupKinds {
    static void Close() { ((Kinds::IsShowing() ? Kinds::Instance()->OnClickClose() : void()), ...); }
    static bool Has(const Popup& popup) { return (dynamic_cast<const Kinds*>(&popup) || ...); }
};
using BotsPopups = PopupKinds<CraftingUI, LighthouseCraftingUI, PlantingUI, BuildingUI, MapUIPopup, UpgradeHouseUI, SalvageUI,
                              UpgradeBridgeUI, MultipleCostMineralUI>;
}

std::vector<Vector2Int> AutoPlayUtils::FindIsometricPathThroughObstacle(Vector2Int start, Vector2Int target, const SceneObject* exclude) {
    std::unordered_map<Vector2Int, Node> nodes{{start, {start}}};
    std::unordered_set<Vector2Int> closed;
    OpenNodes open;
    open.Add(nodes.at(start));

    for (int step = 0; step < mostSearchSteps; ++step) {
        Node* current = open.TakeCheapest(target);
        if (!current) break;
        if (current->position == target) {
            std::vector<Vector2Int> path;
            for (const Node* node = current; node; node = node->parentNode) path.push_back(node->position);
            return path;
        }
        closed.insert(current->position);

        for (const Vector2Int cell : GetAllFourNeighbors(*current, exclude)) {
            if (cell == invalid) continue;
            const Node reached{cell, current->G + CostOfEntering(cell), current};
            const auto [entry, isNew] = nodes.emplace(cell, reached);
            Node& known = entry->second;
            if (isNew) open.Add(known);
            else if (!closed.contains(cell)) {
                if (current->G < known.G) known = reached;
            } else if (known.G < current->G) {
                current->parentNode = &known;
                known.G = current->G - CostOfEntering(current->position);
            }
        }
    }
    return {};
}

int AutoPlayUtils::GetTotalEstimatedCost(const Node* node, Vector2Int target) {
    return node ? node->G + IsometricPathFinding::GetDistance(node->position, target) : std::numeric_limits<int>::max();
}

std::array<Vector2Int, 4> AutoPlayUtils::GetAllFourNeighbors(const Node& node, const SceneObject* exclude) {
    std::array<Vector2Int, 4> neighbors{Vector2Int{0, 1}, {0, -1}, {-1, 0}, {1, 0}};
    for (Vector2Int& cell : neighbors) cell = IsTileBruteForceMovable(node.position + cell, exclude) ? node.position + cell : invalid;
    return neighbors;
}

bool AutoPlayUtils::IsTileBruteForceMovable(Vector2Int cell, const SceneObject* exclude) {
    const ObjectSet* objects = IsometricPathFinding::Instance()->TryGetObjectsAtTile(cell);
    if (!objects) return false;
    if (exclude && objects->Contains(*exclude)) return true;
    return std::ranges::all_of(objects->All(), [](const Handle<SceneObject>& object) { return CanBeCleared(*object); });
}

void AutoPlayUtils::CloseAllPopup() { BotsPopups::Close(); }

bool AutoPlayUtils::IsClosedByBot(const Popup& popup) { return BotsPopups::Has(popup); }

void AutoPlayUtils::SaveGemsAndEnergy() {
    DataController::ChangeBackUp([](GameData& before) {
        for (const auto& item : before.inventory)
            if (item->id == Constants::ID::GEM_ID || item->id == Constants::ID::ENERGY_ID) item->count = DataWrapperItem::GetItem(item->id);
    });
    DataController::SaveData(false);
    DataController::CheckSaveData(true);
}

bool AutoPlayUtils::IsUnlocked(int level, const std::string& quest) {
    return DataWrapperInfo::Level() >= level && DataWrapperQuest::IsQuestCompleted(quest);
}
