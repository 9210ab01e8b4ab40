// The details of a tool, dish or booster: its crafting time in this building, and the energy of a dish or the time during a mini event.
#pragma once

#include "game/crafting/popup/RecipeDetails.h"

class ToolDetails : public RecipeDetails {
private:
    void ShowTerms(const CraftableItem& recipe) override;

    Handle<SceneObject> reward, dashReduceTime;
    Handle<Image> rewardIcon;
    Handle<Text> rewardText, timeAfterReduceText;
    DESCRIBE(ToolDetails, RecipeDetails, reward, dashReduceTime, rewardIcon, rewardText, timeAfterReduceText)
};
