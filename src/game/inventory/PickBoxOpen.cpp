/*
 * Lets the player choose one set of rewards and exchanges a box for it. Show fills one card per
 * set and hands each a callback to RefreshElement, which remembers the chosen index and reveals
 * the pick button. OnClickPick then closes the popup, removes one box and lets the chosen card
 * give out its items.
 */
#include "game/inventory/PickBoxOpen.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/inventory/PickBoxElement.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(PickBoxOpen)

namespace {
// Two items of a set fit side by side. Sets with more items need a second row.
float HeightFor(const std::vector<CountArray>& sets) {
    // One large set is enough to make the popup taller: sets of 2, 2 and 3 items give 551, sets of
    // 2 and 2 give 444.
    const bool needsTwoRows = std::ranges::any_of(sets, [](const CountArray& set) { return set.array.size() > 2; });
    return needsTwoRows ? 551 : 444;
}
}

void PickBoxOpen::Show(const std::string& boxId, std::function<void()> onClosed) {
    pickBoxId = boxId;
    onPickItem = std::move(onClosed);
    SpriteController::ShowIcon(iconBox, boxId);
    titleText->SetKey("name_" + boxId);
    const std::vector<CountArray>& sets = ConfigWrapperItem::GetPickBoxData(boxId)->rewards;
    while (elements->Children().size() < sets.size()) Instantiate(elementTemplate, &*elements);
    // Cards are reused between openings. If an earlier box had four sets and this one has three,
    // the fourth card is hidden.
    for (std::size_t i = 0; i < elements->Children().size(); ++i) {
        elements->Child(i).SetActive(i < sets.size());
        if (i < sets.size())
            elements->Child(i).Get<PickBoxElement>()->InitData(sets[i].array, [this](int index) { RefreshElement(index); });
    }
    popup->SetSize({popup->Size().x, HeightFor(sets)});
    // currentEleIndex still holds the choice from an earlier opening, so picking must wait until
    // RefreshElement has set it.
    btnPick->SetActive(false);
    textChoose->SetActive(true);
    Open();
}

void PickBoxOpen::RefreshElement(int index) {
    currentEleIndex = index;
    btnPick->SetActive(true);
    textChoose->SetActive(false);
    for (SceneObject* card : elements->Children()) card->Get<PickBoxElement>()->OnClickChoose(card->ChildIndex() == index);
}

void PickBoxOpen::OnClickPick() {
    if (!IsOpen()) return;
    OnClickClose();
    // Nothing is given unless the player still owns a box.
    if (DataWrapperItem::GetItem(pickBoxId) < 1) return;
    DataWrapperItem::RemoveItem(pickBoxId, 1);
    elements->Child(std::size_t(currentEleIndex)).Get<PickBoxElement>()->EarnItem(pickBoxId);
    FirebaseServiceController::Instance()->TrackOpenPickBox(pickBoxId, currentEleIndex);
}

void PickBoxOpen::OnClickClose() {
    RunTweenClosePopup();
    // The callback is cleared before it is called, so closing again does not call it twice.
    if (const auto onClosed = std::exchange(onPickItem, nullptr)) onClosed();
}

void PickBoxOpen::AutoClose() { OnClickClose(); }
