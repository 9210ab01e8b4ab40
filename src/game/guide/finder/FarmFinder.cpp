#include "game/guide/finder/FarmFinder.h"

#include "game/buildmenu/BuildingUI.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/farm/animals/Animal.h"
#include "game/farm/decorations/Decoration.h"
#include "game/farm/plots/Farm.h"
#include "game/island/CameraController.h"
#include "game/island/MapManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/shell/BuildMenu.h"
#include "game/story/ArrowFind.h"
#include "game/travel/MapUIPopup.h"

namespace {
bool IsPlant(const std::string& id) { return id.starts_with('p'); }

bool PointAtPlot(const Handle<Farm>& plot) {
    if (plot) ArrowFind::Instance()->Show(plot);
    return bool(plot);
}
}

void FarmFinder::OpenMenuAtHome(int tab) {
    if (DataWrapperInfo::IsAtHome()) OpenBuildMenu(tab);
    else MapUIPopup::Instance()->PointToIsland(Constants::HOME_ISLAND);
}

void FarmFinder::ShowAnimal(const Ids& ids) {
    for (const Handle<Animal>& animal : MapManager::Instance()->Registry().GetAll<Animal>())
        if (Contains(ids, animal->ID())) return ArrowFind::Instance()->Show(animal);
    OpenMenuAtHome(BuildMenu::Animal);
}

void FarmFinder::HandleFarm(const std::string& plantId) {
    if (!ShowPlotGrowing({plantId}) && !ShowFarm()) OpenMenuAtHome(BuildMenu::Building);
}

bool FarmFinder::ShowFarm() { return !Farm::All().empty() && PointAtPlot(Farm::GetEmptyFarm()); }

bool FarmFinder::ShowRipePlot(const std::string& plantId) {
    const auto plots = Farm::All();
    const auto ripe = std::ranges::find_if(plots, [&](const auto& plot) { return plot->CanHarvest() && plot->PlantId() == plantId; });
    return ripe != plots.end() && PointAtPlot(*ripe);
}

bool FarmFinder::ShowPlotGrowing(const Ids& plantIds) {
    return std::ranges::any_of(plantIds, [](const std::string& id) { return IsPlant(id) && PointAtPlot(Farm::Growing(id)); });
}

bool FarmFinder::ShowEmptyPlotFor(const Ids& plantIds) { return std::ranges::any_of(plantIds, IsPlant) && PointAtPlot(Farm::Growing("")); }

void FarmFinder::HandleDecoration(const std::string& id) {
    OpenMenuAtHome(DataWrapperStorage::GetObjectInStorage(id)->count < 1 ? BuildMenu::BuyDecor : BuildMenu::DecorStorage);
    if (DataWrapperInfo::IsAtHome()) BuildingUI::Instance()->ShowHandAt(id);
}

void FarmFinder::HandleDecorationSource(const std::string& id) {
    if (!ShowDecoration(id)) OpenBuildMenu(BuildMenu::BuyMaterial);
}

bool FarmFinder::ShowDecoration(const std::string& id) {
    constexpr float arrowHeight = 2;
    const auto placed = MapManager::Instance()->Registry().GetAllById<Decoration>(id);
    if (placed.empty()) return false;
    const Vector3 eye = CameraController::Instance()->ActiveCamera()->Object().Position();
    const auto nearest = std::ranges::min(placed, {}, [&](const auto& one) { return (one->Object().Position() - eye).XY().Length(); });
    ArrowFind::Instance()->Show(nearest->Object(), arrowHeight);
    return true;
}
