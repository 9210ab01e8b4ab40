// The rules of the piggy bank: it fills with gems as the player spends energy and gems, and can be bought when it is
// full. Bought, or left standing for too long, it is emptied and stays away for a while.
#pragma once

#include "game/catalog/offers/PiggyBankData.h"

class PiggyBank {
public:
    static const PiggyBankData& Config();
    // Gems for so much spent: at least one.
    static int CalculateReward(std::string_view currencyId, int count);

    // Moves on with the clock: a full bank runs out, an emptied one returns. True while there is a bank.
    static bool Update();
    static void StartNewPiggyBank();
    static void Change(int gems);
    // Nothing unless it is full and has a lifetime.
    static std::optional<std::int64_t> EndTime();
    static int SalePercent();
};
