/*
 * Creates an element for each island except home, sorts them into the lists of two tabs, and shows
 * one tab at a time. PointToIsland opens the map if needed, chooses the tab and remembers the
 * island. GoToMap compares the destination with it, so that the searched item is passed on only if
 * the player travels to the island pointed at. The elements check for themselves whether they are
 * open, each time they are enabled.
 */
#include "game/travel/MapUIPopup.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/interface/ScrollViewHelper.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/travel/Travel.h"
#include "runtime/scene/Tweens.h"

REGISTER(MapUIPopup)

namespace {
constexpr float chosenTabScale = 1.1f, tabSeconds = 0.2f;
constexpr float routeSwing = 52;  // the islands lie above and below the middle alternately

int CurrentIsland() { return DataWrapperInfo::CurrentMap().id; }

SceneObject& ListOf(SceneObject& tab) { return *tab.Get<ScrollView>()->Content(); }
}

void MapUIPopup::Initialize() {
    for (const auto& map : ConfigWrapperMap::GetAllMapDatas()) {
        if (map->mapId == Constants::HOME_ISLAND) continue;
        const bool isEvent = Travel::IsEventIsland(map->mapId);
        SceneObject& list = ListOf(isEvent ? *eventMapIconHolder : *subMapIconHolder);
        const Handle<SceneObject> place = Instantiate(isEvent ? eventMapElement : subMapElement, &list);
        place->name = "Island" + std::to_string(map->mapId);
        // Counted within the island's own list: child 0 lies at 52, child 1 at -52, child 2 at 52
        // again. The route gets the same sign as its vertical scale, which mirrors it for every
        // second island.
        const float side = place->ChildIndex() % 2 == 0 ? 1 : -1;
        place->Find("Isle")->SetAnchoredPosition({0, side * routeSwing});
        place->Find("Route")->SetLocalScale(Vector2{1, side});
        elements.push_back(place->Get<MapElement>());
        elements.back()->Init(map->mapId);
    }
}

void MapUIPopup::Show() {
    Open();
    // Forgets the previous search, so SetSearchedItem has to be called after the popup is opened.
    searchedItem.clear();
    AudioManager::PlaySfx(appearClip);
    CheckTabMapStatus(!Travel::IsEventIsland(CurrentIsland()));
    ButtonEventMapController(Travel::IsAnyEventIslandOpen());
    homeHereIcon->SetActive(DataWrapperInfo::IsAtHome());
}

void MapUIPopup::ShowStatic() {
    Show();
    // Must follow Show, which disables the button while no event island is open.
    ButtonEventMapController(true);
}

void MapUIPopup::OpenEventMapTab() {
    Instance()->ShowStatic();
    Instance()->OnClickEventMap();
}

void MapUIPopup::PointToIsland(int mapId) {
    if (!IsOpen()) Show();
    pointedIsland = mapId;
    if (mapId == Constants::HOME_ISLAND) return homeArrow->Show();
    const Handle<MapElement> element = ElementOf(mapId);
    if (!element) return;
    // Comes before the arrow and the scrolling, because both need the island's list to be active.
    // An arrow also hides itself when it is disabled.
    CheckTabMapStatus(!Travel::IsEventIsland(mapId));
    element->ShowArrow();
    const auto list = element->Object().GetInParents<ScrollViewHelper>();
    list->StartRoutine(list->MakeElementVisible(&element->Object(), 0.5f));
}

void MapUIPopup::CheckTabMapStatus(bool islandsTab) {
    const int island = CurrentIsland();
    const bool isOnEvent = Travel::IsEventIsland(island);
    subMapBtnHighlight->SetActive(islandsTab);
    eventMapBtnHighlight->SetActive(!islandsTab);
    // The marks on the tabs tell the player that the current island is in the list that is not
    // shown. In the visible list, the element has its own mark, and the home island has
    // homeHereIcon.
    subMapHereIcon->SetActive(!islandsTab && !isOnEvent && island != Constants::HOME_ISLAND);
    eventMapHereIcon->SetActive(islandsTab && isOnEvent);
    subMapIconHolder->SetActive(islandsTab);
    eventMapIconHolder->SetActive(!islandsTab);
    ScaleTo(subMapButton->Object(), islandsTab ? chosenTabScale : 1, tabSeconds);
    ScaleTo(eventMapButton->Object(), islandsTab ? 1 : chosenTabScale, tabSeconds);
    if (islandsTab) DelayInvoke([this] { ScrollToCurrentIsland(); });
}

// Scrolls to the island before the current one, so that no island is cut off on the left.
void MapUIPopup::ScrollToCurrentIsland() {
    constexpr int shown = 2;
    const Handle<MapElement> here = Travel::IsEventIsland(CurrentIsland()) ? Handle<MapElement>() : ElementOf(CurrentIsland());
    const int last = int(ListOf(*subMapIconHolder).Children().size()) - shown;
    // With 10 islands, last is 8. If the current one is child 4, first is 3 and the position is 3
    // / 8 = 0.375; child 9 gives 8 / 8 = 1. With two islands or fewer, last is not positive:
    // std::max keeps the range for std::clamp valid, and the check below avoids a division by
    // zero.
    const int first = here ? std::clamp(here->Object().ChildIndex() - 1, 0, std::max(last, 0)) : 0;
    subMapIconHolder->Get<ScrollView>()->SetNormalizedPosition({last > 0 ? float(first) / float(last) : 0, 1});
}

void MapUIPopup::ButtonEventMapController(bool active) {
    eventMapButton->SetInteractable(active);
    eventMapIcon->SetGrey(!active);
}

// Returns an empty handle for an unknown island and also for home, which has no element, so
// callers must check it.
Handle<MapElement> MapUIPopup::ElementOf(int mapId) const {
    const auto found = std::ranges::find_if(elements, [mapId](const auto& element) { return element->MapId() == mapId; });
    return found == elements.end() ? Handle<MapElement>() : *found;
}

void MapUIPopup::OnClickHomeButton() {
    if (DataWrapperInfo::IsAtHome()) OnClickClose();
    else GoToMap(Constants::HOME_ISLAND);
}

void MapUIPopup::GoToMap(int mapId) {
    if (!IsOpen() || !Travel::GoToMap(mapId)) return;
    // Only reached if the journey was accepted. Otherwise the map stays usable.
    canvasGroup->SetInteractable(false);
    // A journey to another island leaves pendingSearch as it was.
    if (mapId == pointedIsland) *pendingSearch = searchedItem;
}

void MapUIPopup::OnClickClose() {
    AudioManager::PlaySfx(disappearClip);
    RunTweenClosePopup();
}

void MapUIPopup::Reopen() {
    for (const Handle<MapElement>& element : elements) {
        // Switching the object off and on makes OnEnabled run again, which repeats the check of
        // progress and download.
        element->Object().SetActive(false);
        element->Object().SetActive(true);
    }
}
