// The card of a recipe. Shows how many of the item the player has, and is grey until the player has reached the required level.
#pragma once

#include "game/crafting/cards/DragCard.h"

class ToolUI : public DragCard {
public:
    void Init(std::string recipeId);
    void ChangeInventory();
    void SetMiniEventHighlight(bool on) { miniEventHighlight->SetActive(on); }
    bool IsLevelPlayerEnough() const;
    void ShowRequiredLevel() const;  // shows the level that unlocks the recipe

    void HandleMessage(const Message&) override { ChangeInventory(); }
    void OnEnabled() override;

protected:
    void UpdateIconMat(bool isUnlock);

private:
    Handle<SceneObject> miniEventHighlight, lockIcon;
    Handle<Text> levelText;
    DESCRIBE(ToolUI, DragCard, miniEventHighlight, lockIcon, levelText)
};
