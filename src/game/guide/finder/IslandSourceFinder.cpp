#include "game/guide/finder/IslandSourceFinder.h"

#include "game/ads/relax/AdsRelaxController.h"
#include "game/ads/relax/AdsRelaxPanel.h"
#include "game/buildmenu/BuildingUI.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/events/boards/LiveopsDiceMilestoneUI.h"
#include "game/farm/decorations/Decoration.h"
#include "game/gifts/wheel/PirateWheelBuilding.h"
#include "game/guide/finder/FarmFinder.h"
#include "game/guide/finder/ObstacleFinder.h"
#include "game/guide/finder/ResourceFinder.h"
#include "game/island/MapManager.h"
#include "game/objects/bridges/Bridge.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/quests/main/QuestPanel.h"
#include "game/quests/main/QuestZoneComplete.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/BuildMenu.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/story/ArrowFind.h"
#include "game/trade/OrderSourceObject.h"
#include "game/travel/MapUIPopup.h"
#include "game/travel/Travel.h"

REGISTER(IslandSourceFinder)

namespace {
constexpr Vector2Int caveEntrance{-11, -49};

// Island 0 stands for things that belong to no island.
bool IsElsewhere(int mapId) { return mapId != 0 && mapId != DataWrapperInfo::CurrentMap().id; }

// Returns false and does nothing for the current island and for things that belong to no island.
bool PointToOtherIsland(int mapId) {
    if (!IsElsewhere(mapId)) return false;
    MapUIPopup::Instance()->PointToIsland(mapId);
    return true;
}
bool PointHome() { return PointToOtherIsland(Constants::HOME_ISLAND); }

void ShowNoneLeft() { Notify::Instance()->Show(GameUtils::GetTranslateText("none_left")); }
}

void IslandSourceFinder::FindSource(std::string_view id) {
    Search(std::string(id));
    if (MapUIPopup::IsShowing()) MapUIPopup::Instance()->SetSearchedItem(id);
}

// Continues the search for which the player has sailed here.
Routine IslandSourceFinder::ResumeSearch() {
    const std::string id = std::exchange(*MapUIPopup::pendingSearch, {});
    if (id.empty()) co_return;
    co_await Until([] { return MapManager::Instance()->HasLoadMap(); });
    QueueShowManager::Instance()->Show("find_" + id, [id] { ::FindSource(id); }, QueueCommand::AutoTrueDelegate);
}

void IslandSourceFinder::Search(const std::string& id) {
    using Handler = void (*)(const std::string&);
    static const std::map<std::string_view, Handler> byPrefix{
        {"q_", HandleQuest},
        {"qs", HandleQuest},
        {"r_", HandleResource},
        {"en", [](const std::string&) { OpenEnergyTab(); }},
        {"in", [](const std::string&) { ShowInventory(); }},
        {"ss", [](const std::string& id) { id == Constants::ID::TICKET_ADS_ID ? HandleTicket() : HandleMaterial(id); }},
        {"s_", HandleMaterial},
        {"m_", HandleMaterial},
        {"bs", HandleCraftingSource},
        {"t_", HandleCraftingSource},
        {"os", HandleOrderSource},
        {"br", HandleBridge},
        {"ma", HandleMap},
        {"b_", HandleBuilding},
        {"d_", FarmFinder::HandleDecoration},
        {"a_", FarmFinder::HandleAnimal},
        {"p_", FarmFinder::HandleFarm},
    };
    if (id == "pirate_wheel") return HandleWheel();
    // These points lie on the event's board, behind this popup.
    if (id == LiveopsConstants::DICE_NOEL_POINT_ID) return LiveopsDiceMilestoneUI::Instance()->AutoClose();
    if (id == Constants::ID::ENERGY_ID) return ShowBuilding(std::string(Constants::ID::TABLE_ID));
    if (const auto handler = byPrefix.find(std::string_view(id).substr(0, 2)); handler != byPrefix.end()) handler->second(id);
}

void IslandSourceFinder::HandleQuest(const std::string& id) {
    if (id == "q_any") return HandleAnyQuest();
    const auto quest = ConfigWrapperQuest::GetQuestData(id);
    if (!quest || PointToOtherIsland(quest->mapId)) return;
    if (const auto zone = QuestZoneComplete::Find(id)) ArrowFind::Instance()->Show(zone->Object(), 0);
}

// If no quests are left here, points to the home island.
void IslandSourceFinder::HandleAnyQuest() {
    if (QuestPanel::Instance()->FirstElement()) QuestPanel::Instance()->PointAtFirstQuest();
    else PointHome();
}

void IslandSourceFinder::HandleResource(const std::string& id) {
    if (!ResourceFinder::HandleResource(id)) ShowNoneLeft();
}

void IslandSourceFinder::HandleWheel() {
    constexpr std::string_view wheel = "d_57";
    const auto inTheCove = MapManager::Instance()->GetAllBuildingOnMap<PirateWheelBuilding>();
    if (!inTheCove.empty() && !inTheCove.front()->IsTakenHome()) return ArrowFind::Instance()->Show(inTheCove.front());
    if (PointHome()) return;
    if (const auto placed = MapManager::Instance()->Registry().GetById<Decoration>(wheel)) ArrowFind::Instance()->Show(placed->Object(), 3);
    else FarmFinder::HandleDecoration(std::string(wheel));
}

void IslandSourceFinder::HandleOrderSource(const std::string& id) {
    if (const auto board = OrderSourceObject::Find(id)) ArrowFind::Instance()->Show(board->Object(), 2);
}

void IslandSourceFinder::HandleBridge(const std::string& id) {
    ArrowFind::Instance()->Show(MapManager::Instance()->Registry().GetById<Bridge>(id));
}

void IslandSourceFinder::HandleBuilding(const std::string& id) {
    const auto obstacle = MapManager::Instance()->GetBuildingById<Obstacle>(id);
    if (obstacle && obstacle->IsBuildingVariant()) ObstacleFinder::HandleObstacle(*obstacle);
    else ShowBuilding(id);
}

void IslandSourceFinder::HandleMap(const std::string& id) {
    const std::vector<std::string> pieces = Split(id, '_');
    if (const auto island = pieces.size() > 1 ? ParseInt(pieces[1]) : std::nullopt) PointToOtherIsland(int(*island));
}

// Quests ask the player to spend tickets, so this shows where to use one: at a resource that costs a ticket, or in the daily ad rewards.
void IslandSourceFinder::HandleTicket() {
    for (const std::string_view resource : {Constants::ID::GEM_ADS_MINERAL, Constants::ID::ENERGY_ADS_MINERAL})
        if (ResourceFinder::HandleResource(std::string(resource))) return;
    const auto ladder = AdsRelaxController::Instance();
    if (ladder && DataWrapperInfo::Level() >= AdsRelaxPanel::ConfigForPlayer().level) ladder->OnClickBtnAdsRelax();
    else ShowNoneLeft();
}

void IslandSourceFinder::HandleMaterial(const std::string& id) {
    Ids sources;
    if (const auto material = ConfigWrapperItem::GetMaterialData(id)) sources = material->createFrom;
    else if (const auto special = ConfigWrapperItem::GetSpecialItemData(id)) sources = special->createFrom;
    const int island = ConfigWrapperItem::GetMapSpecific(id);
    if (IsElsewhere(island) && ResourceFinder::ShowWithinReach(sources)) return;  // the home island's resources also grow elsewhere
    if (PointToOtherIsland(island)) return;
    for (const std::string& source : sources) {
        if (source.size() < 2 || ResourceFinder::HandleResourceInstant(source)) return;
        if (!source.starts_with("r_")) continue;
        if (!ResourceFinder::HandleMineralResources(sources)) ShowNoneLeft();
        return;
    }
    if (!sources.empty()) HandleOtherResources(sources);
}

void IslandSourceFinder::HandleCraftingSource(const std::string& id) {
    const int island = ConfigWrapperItem::GetMapSpecific(id);
    const std::string source = ConfigWrapperItem::GetCraftSource(id);
    if (PointToOtherIsland(island) || source.empty()) return;
    if (source.starts_with('d')) FarmFinder::HandleDecorationSource(source);
    if (source.starts_with('b')) HandleBuildingSource(source);
    if (island == 0) PointHome();
}

void IslandSourceFinder::HandleOtherResources(const Ids& sources) {
    for (const std::string& source : sources) {
        if (source.starts_with('a')) return FarmFinder::ShowAnimal(sources);
        if (source.starts_with('b')) return ShowBuilding(source);
        if (source.starts_with('d')) {
            if (!FarmFinder::ShowDecoration(source)) FarmFinder::HandleDecoration(source);
            return;
        }
        if (source.starts_with('o')) return HandleOrderSource(source);
        if (source.starts_with('p')) {
            if (!FarmFinder::ShowRipePlot(source) && !FarmFinder::ShowFarm()) ShowBuilding(std::string(Constants::ID::FARM_ID));
            return;
        }
    }
    PointHome();
}

void IslandSourceFinder::HandleBuildingSource(const std::string& buildingId) {
    if (const auto building = MapManager::Instance()->GetBuildingById(buildingId)) ArrowFind::Instance()->Show(building);
    else if (!PointHome() && !ShowBuildingOptions(buildingId) && buildingId == Constants::ID::TIME_BOOSTER_BUILDING_ID)
        ArrowFind::Instance()->Show(caveEntrance);
}

void IslandSourceFinder::ShowBuilding(const std::string& id) {
    if (const auto building = MapManager::Instance()->GetBuildingById(id)) ArrowFind::Instance()->Show(building);
    else if (!PointToOtherIsland(ConfigWrapperBuilding::GetBuildingMapId(id))) ShowBuildingOptions(id);
}

bool IslandSourceFinder::ShowBuildingOptions(const std::string& id) {
    const auto data = ConfigWrapperBuilding::GetBuildingData(id, 1);
    if (!data || !data->buildable) return false;
    OpenBuildMenu(BuildMenu::Building);
    BuildingUI::Instance()->ShowHandAt(id);
    return true;
}
