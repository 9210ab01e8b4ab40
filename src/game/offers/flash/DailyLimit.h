// Limits how often a flash offer is shown: a number of purchases per day (UTC), and a cooldown between two displays on the same day.
#pragma once

#include "runtime/base/Standard.h"

class DailyLimit {
public:
    explicit constexpr DailyLimit(std::string_view keyPrefix) : keyPrefix(keyPrefix) {}

    // Returns whether the offer may be shown now. Resets the number of purchases if it was last shown on another day.
    bool IsOpen(int quota, int showCoolDown) const;
    void NoteShow() const;
    void NotePurchase() const;

private:
    std::string Key(std::string_view ending) const { return std::string(keyPrefix) + std::string(ending); }

    std::string_view keyPrefix;
};
