#include "game/crafting/lighthouse/LighthouseToolDetails.h"

REGISTER(LighthouseToolDetails)

void LighthouseToolDetails::ShowTerms(const CraftableItem& recipe) {
    RecipeDetails::ShowTerms(recipe);
    pointText->SetText(std::to_string(recipe.reward.count));
}
