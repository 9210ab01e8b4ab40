// The details of the selected recipe: its ingredients and its crafting time. Subclasses add what it gives.
#pragma once

#include "game/catalog/items/ItemData.h"
#include "game/core/IMessageHandle.h"
#include "game/crafting/popup/MaterialUI.h"

class RecipeDetails : public Component, public IMessageHandle {
public:
    void Init(std::string id);
    const std::string& ToolId() const { return toolId; }  // kept while the details are hidden
    void Refresh() { toolId.clear(); }

    void HandleMessage(const Message&) override { ShowMaterials(); }
    void OnEnabled() override;

protected:
    virtual void ShowTerms(const CraftableItem& recipe);

    Handle<Text> timeText;

private:
    void ShowMaterials();

    std::string toolId;
    Handle<Text> nameText;
    DESCRIBE(RecipeDetails, Component, nameText, timeText)
};
