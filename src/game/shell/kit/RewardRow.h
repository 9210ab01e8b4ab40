// A row of small pictures with amounts: what the player gets, or what he has lost.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/scene/Component.h"

class RewardRow : public Component {
public:
    void Show(const std::vector<CountObject>& items);
    // What comes from several prizes stands there once.
    void ShowSums(const std::vector<CountObject>& items) { Show(SumsOf(items)); }
    static std::vector<CountObject> SumsOf(const std::vector<CountObject>& items);

private:
    Handle<SceneObject> entry;  // the first one; the others are its copies
    Color textColor{0.376f, 0.227f, 0.11f, 1};
    DESCRIBE(RewardRow, Component, entry, textColor)
};
