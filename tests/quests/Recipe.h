// Whatever is begun and fetched later: a craft, a salvage, a crop, an animal's meal.
#pragma once

#include "game/core/CountObject.h"

struct Recipe {
    enum Kind { Craft, Crop, Animal };

    // Null where there is none.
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
    std::string drawnFrom;  // a salvage gives the rewards of this resource in the place of its product
    int exp = 0;
};
