// One value that the next level of a building changes, such as "Energy 80 > 100".
#pragma once

#include "runtime/ui/Text.h"

class StatElement : public Component {
public:
    // Without a next value, only the current one is shown.
    void Show(const std::string& description, const std::string& current, const std::string& next);

private:
    Handle<SceneObject> arrowIcon;
    Handle<Text> textDescription, textStatCurrent, textStatNext, textStatSolo;
    DESCRIBE(StatElement, Component, arrowIcon, textDescription, textStatCurrent, textStatNext, textStatSolo)
};
