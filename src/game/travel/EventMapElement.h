// An event island on the map. Shows how many of its quests are completed.
#pragma once

#include "game/shell/kit/ProgressBar.h"
#include "game/travel/MapElement.h"

class EventMapElement : public MapElement {
public:
    void UnlockElement() override;

protected:
    void LockElement() override;
    void Describe(const MapData& map, Text& text) const override;

private:
    Handle<ProgressBar> progress;
    DESCRIBE(EventMapElement, MapElement, progress)
};
