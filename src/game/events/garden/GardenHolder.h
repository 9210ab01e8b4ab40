// Home's garden: all its objects, each in its place.
#pragma once

#include "game/events/garden/GardenObjectHolder.h"
#include "runtime/scene/Singleton.h"

class GardenHolder : public Component, public Singleton<GardenHolder> {
public:
    void OnCreated() override;

private:
    Template gardenObject;
    Handle<GardenObjectHolder> ground;
    std::vector<Handle<GardenObjectHolder>> gardenObjectHolders;
    DESCRIBE(GardenHolder, Component, gardenObject, ground)
};
