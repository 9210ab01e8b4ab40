// The card of a recipe, with how many the player has of it. It is grey until the player's level allows it.
#pragma once

#include "game/crafting/cards/DragCard.h"

class ToolUI : public DragCard {
public:
    void Init(std::string recipeId);
    void ChangeInventory();
    void SetMiniEventHighlight(bool on) { miniEventHighlight->SetActive(on); }
    bool IsLevelPlayerEnough() const;
    void TellLevel() const;  // at which it opens

    void HandleMessage(const Message&) override { ChangeInventory(); }
    void OnEnabled() override;

protected:
    void UpdateIconMat(bool isUnlock);

private:
    Handle<SceneObject> miniEventHighlight, lockIcon;
    Handle<Text> levelText;
    DESCRIBE(ToolUI, DragCard, miniEventHighlight, lockIcon, levelText)
};
