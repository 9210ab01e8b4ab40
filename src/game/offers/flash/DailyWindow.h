// How often a flash offer may come: so many purchases a day (UTC), and a cooldown between two shows of the same day.
#pragma once

#include "runtime/base/Standard.h"

class DailyWindow {
public:
    explicit constexpr DailyWindow(std::string_view keyPrefix) : keyPrefix(keyPrefix) {}

    // The count begins anew when the last show was on another day.
    bool IsOpen(int quota, int showCoolDown) const;
    void NoteShow() const;
    void NotePurchase() const;

private:
    std::string Key(std::string_view ending) const { return std::string(keyPrefix) + std::string(ending); }

    std::string_view keyPrefix;
};
