// An island of the story on the map. If a completed island still has a hidden quest, a badge shows it until the first visit of the day.
#pragma once

#include "game/travel/MapElement.h"

class SubMapElement : public MapElement {
public:
    void UnlockElement() override;

protected:
    void LockElement() override;
    void Describe(const MapData& map, Text& text) const override;

private:
    Handle<SceneObject> hiddenQuest;
    Handle<Image> iconHiddenQuest;
    DESCRIBE(SubMapElement, MapElement, hiddenQuest, iconHiddenQuest)
};
