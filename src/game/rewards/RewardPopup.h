// A popup that hands something over: it waits for its turn, and pays once, however it is closed.
#pragma once

#include "game/rewards/CardPackOpener.h"
#include "game/rewards/RewardTurns.h"
#include "game/rewards/Rewards.h"

// What one showing of a reward popup is about.
struct Handover {
    std::vector<CountObject> items;
    std::vector<RewardBatch> batches;  // none when the items were given already
    std::function<void()> onClose;

    // False when nothing was owed any more.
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

    // When it goes with its scene, the next island pays.
    void OnDisabled() override {
        if (this->Object().IsActiveSelf()) return;
        Settle();
        RewardTurns::Pass(*this);
    }

protected:
    // `fill` prepares the open popup when its turn has come.
    static void ShowInTurn(Handover next, std::function<void(T&)> fill) {
        RewardTurns::Take([next = std::move(next), fill = std::move(fill)]() -> Handle<Popup> {
            T& popup = *BasePopup<T>::Instance();
            popup.handover = next;
            popup.Open();
            fill(popup);
            return &popup;
        });
    }

    const std::vector<CountObject>& Items() const { return handover->items; }
    // Where the item with this index is shown.
    virtual const SceneObject& CellOf(std::size_t index) const = 0;
    // Ahead of closing, without a show.
    void PayNow() {
        if (handover && handover->Pay()) handover->items.clear();
    }

    // Pays, lets the icons fly and tells the caller; only the first call of a showing does anything.
    void Settle() {
        if (!handover) return;
        const Handover done = *std::exchange(handover, std::nullopt);
        if (done.Pay() || done.batches.empty())
            for (std::size_t i = 0; i < done.items.size(); ++i) Rewards::Fly({done.items[i]}, CellOf(i));
        if (done.onClose) done.onClose();
        OpenCardPacks();
    }

private:
    std::optional<Handover> handover;
};
