// One thing that the next level of a building changes: "Energy 80 > 100".
#pragma once

#include "runtime/ui/Text.h"

class StatElement : public Component {
public:
    // Without a next value the first one stands alone.
    void Show(const std::string& description, const std::string& current, const std::string& next);

private:
    Handle<SceneObject> arrowIcon;
    Handle<Text> textDescription, textStatCurrent, textStatNext, textStatSolo;
    DESCRIBE(StatElement, Component, arrowIcon, textDescription, textStatCurrent, textStatNext, textStatSolo)
};
