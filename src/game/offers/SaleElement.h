// One item of an offered pack: icon and amount.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class SaleElement : public Component {
public:
    void Show(const CountObject& item);
    void Hide() { Object().SetActive(false); }
    // Shows one item per cell. Unused cells are hidden; items without a cell are not shown.
    static void ShowAll(const std::vector<Handle<SaleElement>>& cells, const std::vector<CountObject>& items);

private:
    Handle<Image> icon;  // empty if the offer has its own picture
    Handle<Text> textAmount;
    DESCRIBE(SaleElement, Component, icon, textAmount)
};
