// A sale that runs for a time, and its page in the SaleCollectionPanel. This is all that sales have in common: how one
// is remembered, begins, ends and shows itself. Each kind adds the rule by which it begins.
#pragma once

#include "game/catalog/offers/Pack.h"
#include "game/offers/sales/SaleSlot.h"
#include "runtime/scene/Component.h"

class BaseSalePopup : public Component {
public:
    using OnNewSpawn = std::function<void(BaseSalePopup&)>;
    static constexpr std::int64_t endless = 999'999'999;

    // Once on each island. `show` is called when the sale wants to be seen.
    void Initialize(OnNewSpawn show);

    virtual const Pack* ActivePack() const;  // null without one; it may have run out
    virtual std::int64_t GetTimeLeftInSecond() const;
    bool IsRunning() const { return ActivePack() && GetTimeLeftInSecond() > 0; }
    virtual void Hide() { slot.End(); }

    // It greets the player at home, unless he has just seen it.
    bool IsDueOnLoadMap() const;
    void NoteShown() const;
    // It begins when the player lacks what it sells, and is shown at once.
    virtual bool IsAnswer() const { return false; }
    virtual void SpawnByCheat(const std::string& packName, const OnNewSpawn& show);
    std::string TaskName() const { return "show_sale_" + popupName; }  // in the queue

    void OnEnabled() override;
    void OnDisabled() override;

protected:
    explicit BaseSalePopup(const SaleSlot& slot) : slot(slot) {}

    // Looks at what is remembered, and begins to wait for its occasion.
    virtual void Restore() = 0;
    virtual void FillPage(const Pack& pack) = 0;
    // Under which names the page's views are counted: the offer's, and the pack's.
    virtual std::pair<std::string_view, std::string> CountedAs() const;

    void ForgetIfRunOut() const;
    // The sale has begun: it asks to be shown, and everybody hears of it.
    void Announce();
    void AskToBeShown() { onNewSpawn(*this); }
    // The pack of the player's class: the prefix, followed by its number. Null, and logged, where there is none.
    static const Pack* PackOfClass(const std::string& prefix);

    const SaleSlot& slot;

private:
    std::string AutoShowKey() const { return popupName + "_auto_show_on_load_map_time_stamp"; }

    std::string popupName;
    OnNewSpawn onNewSpawn;
    std::optional<std::string> countedPack;  // while the page is seen
    DESCRIBE(BaseSalePopup, Component, popupName)
};
