// The bubble above a tapped seed: its name and how long it grows.
#pragma once

#include "runtime/ui/Text.h"

class PlantDetail : public Component {
public:
    void Show(const std::string& plantId);

private:
    Handle<Text> textPlant, textTime;
    DESCRIBE(PlantDetail, Component, textPlant, textTime)
};
