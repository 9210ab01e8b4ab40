// One reward of a quest, shown on its row.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class QuestElementReward : public Component {
public:
    // Stays hidden if `count` is less than 1. `color` replaces the usual colour of the amount.
    void InitData(const std::string& itemId, int count, std::optional<Color> color = {});

private:
    Handle<Image> icon;
    Handle<Text> quantity;
    Color usualColor;
    std::string id;
    DESCRIBE(QuestElementReward, Component, icon, quantity, usualColor)
};
