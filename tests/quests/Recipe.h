// Anything that is started now and collected later: a craft, a salvage, a crop, or feeding an animal.
#pragma once

#include "game/core/CountObject.h"

struct Recipe {
    enum Kind { Craft, Crop, Animal };

    // These return null if there is no recipe.
    static const Recipe* Named(const std::string& id);
    static const Recipe* Giving(const std::string& item);

    Kind kind = Craft;
    std::string id;
    std::string place;  // the building, the plots or the animal
    int placeLevel = 1;
    int unlockLevel = 0;
    std::vector<CountObject> ingredients;
    int minutes = 0;
    CountObject product;
    std::string drawnFrom;  // for a salvage: the resource whose rewards replace the product
    int exp = 0;
};
