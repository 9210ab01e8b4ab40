// One of the things that a quest pays, on its row.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class QuestElementReward : public Component {
public:
    // Stays hidden for less than one. The amount has the usual colour unless another one is given.
    void InitData(const std::string& itemId, int count, std::optional<Color> color = {});

private:
    Handle<Image> icon;
    Handle<Text> quantity;
    Color usualColor;
    std::string id;
    DESCRIBE(QuestElementReward, Component, icon, quantity, usualColor)
};
