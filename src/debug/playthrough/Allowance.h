// Lends the playthrough energy, gems and storage room, and counts what is spent.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/base/Handle.h"

class Allowance : public Referable, public IMessageHandle {
public:
    Allowance();

    void TopUp();
    // Takes back what was lent. The player keeps what was earned and not spent: no less than before, and at least a full bar of energy.
    void TakeBack();

    int EnergySpent() const { return energy.spent; }
    int GemsSpent() const { return gems.spent; }

    void HandleMessage(const Message& message) override;

private:
    struct Account {
        std::string_view id;
        int lent = 0, spent = 0;
        std::optional<int> brought{};  // the player's own amount, before anything was lent
    };
    Account energy, gems;
};
