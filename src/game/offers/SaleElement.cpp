/*
 * Fills the cells of a pack from its list of items.
 */
#include "game/offers/SaleElement.h"

#include "game/shell/sprites/SpriteController.h"

REGISTER(SaleElement)

void SaleElement::Show(const CountObject& item) {
    // The cell may have been hidden by an earlier, shorter list.
    Object().SetActive(true);
    if (icon) SpriteController::ShowIcon(icon, item.id);
    textAmount->SetText(std::to_string(item.count));
}

void SaleElement::ShowAll(const std::vector<Handle<SaleElement>>& cells, const std::vector<CountObject>& items) {
    // With 4 cells and 2 items, cells 0 and 1 are filled and cells 2 and 3 are hidden.
    for (std::size_t i = 0; i < cells.size(); ++i) i < items.size() ? cells[i]->Show(items[i]) : cells[i]->Hide();
}
