// The map of the islands: home at the left, beside it the chain of islands or those of events. Quests and find buttons
// open it to point at one.
#pragma once

#include "game/shell/popups/Popup.h"
#include "game/travel/MapElement.h"
#include "runtime/sound/Sound.h"

class MapUIPopup : public BasePopup<MapUIPopup> {
public:
    void Initialize() override;
    void Show();
    // Also lets the player look at the event islands while none is open.
    void ShowStatic();
    static void OpenEventMapTab();  // unused so far
    void PointToIsland(int mapId);
    // What the player looks for on the island that is pointed at. Once he has sailed there the search goes on.
    void SeekThere(std::string_view id) { sought = id; }
    static inline PerRun<std::string> soughtHere;

    void OnClickSubMap() { CheckTabMapStatus(true); }
    void OnClickEventMap() { CheckTabMapStatus(false); }
    void OnClickHomeButton();
    void OnClickClose() override;
    // Every island looks again whether it is open.
    void Reopen();
    // Sails, and takes no more taps meanwhile.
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
    std::string sought;
    DESCRIBE(MapUIPopup, Popup, subMapElement, eventMapElement, subMapIconHolder, eventMapIconHolder, subMapBtnHighlight,
             eventMapBtnHighlight, homeHereIcon, subMapHereIcon, eventMapHereIcon, subMapButton, eventMapButton, eventMapIcon, homeArrow,
             appearClip, disappearClip, Show, ShowStatic, PointToIsland, OnClickSubMap, OnClickEventMap, OnClickHomeButton, Reopen)
};
