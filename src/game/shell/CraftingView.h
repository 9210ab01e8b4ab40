// A role: the popups in which recipes are chosen make way when the player goes looking for an ingredient.
#pragma once

#include "runtime/scene/Scene.h"

class CraftingView {
public:
    virtual ~CraftingView() = default;
    virtual void Close() = 0;
};
// Those that are open.
inline void CloseCrafting() {
    for (const auto& view : Scenes::FindAll<CraftingView>()) view->Close();
}
