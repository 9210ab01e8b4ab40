// Gives each paid pack to the player exactly once, even after a crash or a lost answer. The store keeps an order open
// until it is confirmed. The game confirms it only when a save that contains the pack and the order's ID is on disk.
// If the order arrives again, its ID is known, and it is only confirmed.
#pragma once

#include "game/core/GameManager.h"
#include "services/Store.h"

class CustomPack;
struct Pack;

class Purchases : public GameManager {
public:
    // Opens the store and requests the orders that are still open.
    void Initialize() override;

    // Does nothing while another purchase is running. A pack that may already be paid is not sold again until the player has
    // received it, or the store reports that it is unpaid.
    void Buy(CustomPack& button);

private:
    bool IsOnItsWay(const std::string& packName) const;
    void OnAnswer(const StoreAnswer& answer, const std::string& token);
    void AskForOpenOrders();
    void AskAgainLater();
    void Accept(const StoreOrder& order);
    Routine DelayCompletePurchase(StoreOrder order, Pack pack);
    void Grant(const StoreOrder& order, const Pack& pack);
    Routine SaveAndConfirm(StoreOrder order);
    void Confirm(const StoreOrder& order, double retrySeconds);

    struct Purchase {
        std::string packName;
        Handle<CustomPack> button;  // empty for a purchase of an earlier run
        bool isInDoubt = false;     // the answer was lost; only the list of open orders shows whether it is paid
    };

    std::string buying;                       // token of the running purchase; empty if there is none
    std::map<std::string, Purchase> awaited;  // by token, until the pack is granted or known to be unpaid
    std::set<std::string> accepted;           // IDs of the orders that this run has seen
    double secondsUntilAsking = 0;
};
