#include "game/crafting/popup/RecipeDetails.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"

REGISTER(RecipeDetails)

void RecipeDetails::Init(std::string id) {
    toolId = std::move(id);
    nameText->SetKey("name_" + toolId);
    ShowTerms(*ConfigWrapperItem::GetCraftableItem(toolId));
    ShowMaterials();
    Object().SetActive(true);
}

void RecipeDetails::ShowTerms(const CraftableItem& recipe) { timeText->SetText(Utils::FormatTime(recipe.craftTime)); }

void RecipeDetails::ShowMaterials() {
    if (toolId.empty()) return;
    const auto recipe = ConfigWrapperItem::GetCraftableItem(toolId);
    const auto cells = Object().GetAllInChildren<MaterialUI>(true);
    for (std::size_t i = 0; i < cells.size(); ++i) {
        cells[i]->Object().SetActive(i < recipe->requirements.size());
        if (i < recipe->requirements.size()) cells[i]->Init(recipe->requirements[i]);
    }
}

void RecipeDetails::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this); }
