// What all offers do alike.
#pragma once

#include "game/save/TimeManager.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/store/CustomPack.h"

// True, and the time is noted under the key, when the last time noted there lies more than the cooldown back.
bool TakeAutoShow(std::string_view key, std::int64_t cooldown);
// For the maker's counters, with the player's class and level.
void CountOffer(const std::string& counterType, const std::string& name, int value = 1);

// The game opens an offer by itself, when its turn has come; the turn lasts while that popup shows.
template<class T> void OfferInTurn(std::string_view taskName, std::function<void()> open) {
    const auto activate = [open = std::move(open)] {
        *CustomPack::isAutoOpen = true;
        open();
    };
    QueueShowManager::Instance()->Show(taskName, activate, [] { return !T::IsShowing(); });
}
