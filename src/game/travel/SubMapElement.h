// An island of the chain. Once it is done, a badge tells of the secret that it still keeps, until the day's first visit.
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
