// Interface of the crafting popups. Other features close them when the player goes to look for an ingredient.
#pragma once

#include "runtime/scene/Scene.h"

class CraftingView {
public:
    virtual ~CraftingView() = default;
    virtual void Close() = 0;
};
// Closes all crafting popups that are open.
inline void CloseCrafting() {
    for (const auto& view : Scenes::FindAll<CraftingView>()) view->Close();
}
