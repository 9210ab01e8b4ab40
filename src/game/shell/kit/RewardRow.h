// Row of item icons with amounts, for items that the player gets or has lost.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/scene/Component.h"

class RewardRow : public Component {
public:
    void Show(const std::vector<CountObject>& items);
    // Adds up equal items, so that each appears once.
    void ShowSums(const std::vector<CountObject>& items) { Show(SumsOf(items)); }
    static std::vector<CountObject> SumsOf(const std::vector<CountObject>& items);

private:
    Handle<SceneObject> entry;  // the first entry; the others are copies of it
    Color textColor{0.376f, 0.227f, 0.11f, 1};
    DESCRIBE(RewardRow, Component, entry, textColor)
};
