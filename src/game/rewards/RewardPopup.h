// Base class of popups that give rewards. They are shown one at a time, and pay exactly once, however they are closed.
#pragma once

#include "game/rewards/CardAlbum.h"
#include "game/rewards/RewardPopupQueue.h"
#include "game/rewards/Rewards.h"

// The contents of a reward popup for one showing.
struct PopupRewards {
    std::vector<CountObject> items;
    std::vector<RewardBatch> batches;  // empty if the items were given already
    std::function<void()> onClose;

    // Returns false if nothing was pending any more.
    bool Pay() const {
        return std::ranges::count_if(batches, [](const RewardBatch& batch) { return Rewards::Pay(batch); }) > 0;
    }
};

template<class T>
class RewardPopup : public BasePopup<T> {
public:
    void OnClickClose() override {
        this->RunTweenClosePopup();
        Settle();
    }
    void AutoClose() override { RewardPopup::OnClickClose(); }

    // If the popup is unloaded together with its scene, the rewards stay pending, and the next island pays them.
    void OnDisabled() override {
        if (this->Object().IsActiveSelf()) return;
        Settle();
        RewardPopupQueue::OnClosed(*this);
    }

protected:
    // `fill` is called after the popup was opened, when its turn has come.
    static void QueueShow(PopupRewards next, std::function<void(T&)> fill) {
        RewardPopupQueue::Add([next = std::move(next), fill = std::move(fill)]() -> Handle<Popup> {
            T& popup = *BasePopup<T>::Instance();
            popup.current = next;
            popup.Open();
            fill(popup);
            return &popup;
        });
    }

    const std::vector<CountObject>& Items() const { return current->items; }
    // Returns the object that shows the item.
    virtual const SceneObject& CellOf(std::size_t index) const = 0;
    // Pays before the popup closes, without flying icons.
    void PayNow() {
        if (current && current->Pay()) current->items.clear();
    }

    // Pays, lets the icons fly and calls `onClose`. Further calls do nothing until the popup is shown again.
    void Settle() {
        if (!current) return;
        const PopupRewards done = *std::exchange(current, std::nullopt);
        if (done.Pay() || done.batches.empty())
            for (std::size_t i = 0; i < done.items.size(); ++i) Rewards::Fly({done.items[i]}, CellOf(i));
        if (done.onClose) done.onClose();
        OpenCardPacks();
    }

private:
    std::optional<PopupRewards> current;
};
