/*
 * Fills a holder with one cell per reward, reusing the cells that it already has, and lets them
 * grow into view.
 */
#include "game/rewards/RewardElement.h"

#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"

REGISTER(RewardElement)

void RewardElement::Init(std::string_view id, int quantity) {
    const auto own = ownNames->find(id);
    // An entry in `ownNames` takes precedence; without one, the id "wood" would give the key
    // "name_wood".
    if (textName) textName->SetKey(own == ownNames->end() ? "name_" + std::string(id) : own->second);
    textQuantity->SetText("x" + std::to_string(quantity));
    SpriteController::ShowIcon(icon, id);
}

void RewardElement::Fill(SceneObject& holder, const Template& cell, const std::vector<CountObject>& rewards) {
    while (holder.Children().size() < rewards.size()) Instantiate(cell, &holder);
    for (std::size_t i = 0; i < holder.Children().size(); ++i) {
        holder.Child(i).SetActive(i < rewards.size());
        if (i < rewards.size()) holder.Child(i).GetInChildren<RewardElement>(true)->Init(rewards[i].id, rewards[i].count);
    }
}

void RewardElement::PopUp(SceneObject& holder) {
    for (SceneObject* cell : holder.Children()) {
        // Tweens from an earlier showing would otherwise go on changing the scale.
        Tween::StopAll(cell);
        cell->SetLocalScale(0);
        // All cells start together: the first takes 1 second, the second 1.2 and the third 1.4.
        ScaleTo(*cell, 1, 1 + 0.2f * float(cell->ChildIndex())).Ease(EaseKind::OutBack);
    }
}
