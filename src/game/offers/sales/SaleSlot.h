// Saves in the preferences which pack of a timed sale is on offer, and since when.
#pragma once

#include "game/save/PlayerPrefController.h"

struct SaleSlot {
    constexpr SaleSlot(std::string_view packKey, std::string_view startKey) : pack(packKey, ""), start(startKey, 0) {}

    bool IsEmpty() const { return pack.Get().empty(); }
    void Begin(std::string_view packName) const;
    void Clear() const;
    // Clears the slot, and sends OnSaleDeactivate in the next frame.
    void End() const;
    void EndIfPackIs(const std::string& packName) const;
    static void AnnounceEnd();

    TextPreference pack;
    IntPreference start;
};
