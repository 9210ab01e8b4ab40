// The bubble above a seed that was tapped: what it is, and how long it takes.
#pragma once

#include "runtime/ui/Text.h"

class PlantDetail : public Component {
public:
    void Show(const std::string& plantId);

private:
    Handle<Text> textPlant, textTime;
    DESCRIBE(PlantDetail, Component, textPlant, textTime)
};
