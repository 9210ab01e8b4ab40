// Brings every paid pack to the player exactly once, whatever happens in between. The store keeps an order open until
// it is confirmed; the game confirms only when a save with the pack and the order's id in it lies on the disk. An order
// that comes again, after a crash or a lost answer, is known by that id and only confirmed.
#pragma once

#include "game/core/GameManager.h"
#include "services/Store.h"

class CustomPack;
struct Pack;

class Purchases : public GameManager {
public:
    // Asks the store for what was left open.
    void Initialize() override;

    // One at a time: taps meanwhile do nothing. A pack that is, or may be, paid for is not sold again until it has arrived.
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

    struct Purchase {
        std::string packName;
        Handle<CustomPack> button;  // none for a purchase of an earlier run
        bool isInDoubt = false;     // the answer was lost: only the open orders tell whether it is paid
    };

    std::string buying;                       // the token of the purchase that is under way
    std::map<std::string, Purchase> awaited;  // by token, until the pack is granted or known to be unpaid
    std::set<std::string> accepted;           // ids of the orders that this run has seen
    double secondsUntilAsking = 0;
};
