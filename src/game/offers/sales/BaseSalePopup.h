// Base class of the timed sales. Saves, starts and ends a sale, and shows it on its own page of the SaleCollectionPanel.
// The derived classes add the rule for when it starts.
#pragma once

#include "game/catalog/offers/Pack.h"
#include "game/offers/sales/SaleSlot.h"
#include "runtime/scene/Component.h"

class BaseSalePopup : public Component {
public:
    using OnNewSpawn = std::function<void(BaseSalePopup&)>;
    static constexpr std::int64_t endless = 999'999'999;  // time left of a sale without an end

    // Called once per island. `show` is called when the sale should be shown.
    void Initialize(OnNewSpawn show);

    virtual const Pack* ActivePack() const;  // null if there is no sale; may be the pack of an expired one
    virtual std::int64_t GetTimeLeftInSecond() const;
    bool IsRunning() const { return ActivePack() && GetTimeLeftInSecond() > 0; }
    virtual void Hide() { slot.End(); }

    // Returns whether the sale is offered after arriving at home: it is running, and was not shown recently.
    bool IsDueOnLoadMap() const;
    void SaveShownTime() const;
    // True for a sale that starts when the player lacks its items. It is shown at once.
    virtual bool StartsOnShortage() const { return false; }
    virtual void SpawnByCheat(const std::string& packName, const OnNewSpawn& show);
    std::string TaskName() const { return "show_sale_" + popupName; }  // name in the popup queue

    void OnEnabled() override;
    void OnDisabled() override;

protected:
    explicit BaseSalePopup(const SaleSlot& slot) : slot(slot) {}

    // Reads the saved state. Then starts the sale if it is due, or subscribes to the messages that will start it.
    virtual void Restore() = 0;
    virtual void FillPage(const Pack& pack) = 0;
    // Names of the offer and the pack in reports about this page.
    virtual std::pair<std::string_view, std::string> ReportNames() const;

    void ClearIfExpired() const;
    // Called when the sale has started: requests to show it, and sends OnSaleActivate.
    void Announce();
    void RequestShow() { onNewSpawn(*this); }
    // Returns the pack whose name is the prefix and the number of the player's class. Logs an error and returns null if there is none.
    static const Pack* PackOfClass(const std::string& prefix);

    const SaleSlot& slot;

private:
    std::string AutoShowKey() const { return popupName + "_auto_show_on_load_map_time_stamp"; }

    std::string popupName;
    OnNewSpawn onNewSpawn;
    std::optional<std::string> countedPack;  // set while the page is visible
    DESCRIBE(BaseSalePopup, Component, popupName)
};
