#include "game/shell/kit/RewardRow.h"

#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

REGISTER(RewardRow)

std::vector<CountObject> RewardRow::SumsOf(const std::vector<CountObject>& items) {
    std::vector<CountObject> sums;
    for (const CountObject& item : items) {
        const auto known = std::ranges::find(sums, item.id, &CountObject::id);
        if (known == sums.end()) sums.push_back(item);
        else known->count += item.count;
    }
    return sums;
}

void RewardRow::Show(const std::vector<CountObject>& items) {
    SceneObject& row = *entry->Parent();
    while (row.Children().size() < items.size()) Instantiate(*entry, &row);
    for (std::size_t i = 0; i < row.Children().size(); ++i) {
        SceneObject& shown = row.Child(i);
        shown.SetActive(i < items.size());
        if (i >= items.size()) continue;
        SpriteController::ShowIcon(shown.GetInChildren<Image>(true), items[i].id);
        const Handle<Text> amount = shown.GetInChildren<Text>(true);
        amount->SetText(std::to_string(items[i].count));
        amount->SetTint(textColor);
    }
}
