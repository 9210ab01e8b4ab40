// The map of all islands: the home island on the left, and next to it the islands of the story or those of events.
// Quests and "find" buttons open it to point at an island.
#pragma once

#include "game/shell/popups/Popup.h"
#include "game/travel/MapElement.h"
#include "runtime/sound/Sound.h"

class MapUIPopup : public BasePopup<MapUIPopup> {
public:
    void Initialize() override;
    void Show();
    // Like Show, but the player can also look at the event islands if none is open.
    void ShowStatic();
    static void OpenEventMapTab();  // unused so far
    void PointToIsland(int mapId);
    // Sets the item that the player is looking for on the island pointed at. `pendingSearch` contains it after
    // travelling there, and the search continues.
    void SetSearchedItem(std::string_view id) { searchedItem = id; }
    static inline PerRun<std::string> pendingSearch;

    void OnClickSubMap() { CheckTabMapStatus(true); }
    void OnClickEventMap() { CheckTabMapStatus(false); }
    void OnClickHomeButton();
    void OnClickClose() override;
    // Checks again for all islands whether they are open.
    void Reopen();
    // Travels to the island, and accepts no more taps.
    void GoToMap(int mapId);

private:
    void CheckTabMapStatus(bool islandsTab);
    void ButtonEventMapController(bool active);
    Handle<MapElement> ElementOf(int mapId) const;
    void ScrollToCurrentIsland();

    Template subMapElement, eventMapElement;
    Handle<SceneObject> subMapIconHolder, eventMapIconHolder;
    Handle<SceneObject> subMapBtnHighlight, eventMapBtnHighlight;
    Handle<SceneObject> homeHereIcon, subMapHereIcon, eventMapHereIcon;
    Handle<Button> subMapButton, eventMapButton;
    Handle<Image> eventMapIcon;
    Handle<IslandArrow> homeArrow;
    Sound appearClip, disappearClip;
    std::vector<Handle<MapElement>> elements;
    int pointedIsland = 0;
    std::string searchedItem;
    DESCRIBE(MapUIPopup, Popup, subMapElement, eventMapElement, subMapIconHolder, eventMapIconHolder, subMapBtnHighlight,
             eventMapBtnHighlight, homeHereIcon, subMapHereIcon, eventMapHereIcon, subMapButton, eventMapButton, eventMapIcon, homeArrow,
             appearClip, disappearClip, Show, ShowStatic, PointToIsland, OnClickSubMap, OnClickEventMap, OnClickHomeButton, Reopen)
};
