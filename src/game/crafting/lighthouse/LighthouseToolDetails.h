// The details of a lighthouse recipe, including the points that it brings.
#pragma once

#include "game/crafting/popup/RecipeDetails.h"

class LighthouseToolDetails : public RecipeDetails {
private:
    void ShowTerms(const CraftableItem& recipe) override;

    Handle<Text> pointText;
    DESCRIBE(LighthouseToolDetails, RecipeDetails, pointText)
};
