// One of the things in a pack, as offers show it: its picture and its amount.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class SaleElement : public Component {
public:
    void Show(const CountObject& item);
    void Hide() { Object().SetActive(false); }
    // One item a cell, as far as the cells go; those left over are hidden.
    static void ShowAll(const std::vector<Handle<SaleElement>>& cells, const std::vector<CountObject>& items);

private:
    Handle<Image> icon;  // none where the offer has a picture of its own
    Handle<Text> textAmount;
    DESCRIBE(SaleElement, Component, icon, textAmount)
};
