// What all offers do alike.
#pragma once

#include "game/save/TimeManager.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/store/CustomPack.h"
#include "game/story/Herald.h"

// When an offer showed itself is noted under a key. Then it rests for a while. So it does when the player opens it himself before the
// herald could tell him.
bool HasRested(std::string_view key, std::int64_t cooldown);
void NoteShown(std::string_view key);
// Whether a sale shows itself now for the first time, under a key of its own; remembers that it did. Whoever sets the preference to 0
// has it come again.
bool TakeFirstShow(std::string_view key);
// For the maker's counters, with the player's class and level.
void CountOffer(const std::string& counterType, const std::string& name, int value = 1);

// A step of an offer whose steps are taken in order.
struct OfferStep {
    CountObject reward;
    bool isSold = false;
};
// When the time of such an offer is up: the free steps that a sold one has opened are the player's, and `next` lies behind them.
void GiveOpenSteps(const std::vector<OfferStep>& steps, int& next, const std::string& offer, const std::string& nameKey);

// An offer that the herald tells of.
template<class T> News OfferOf(std::string_view taskName, std::function<void()> show) {
    return {.id = std::string(taskName), .rank = News::Rank::Offer, .task = std::string(taskName), .open = [show = std::move(show)] {
                *CustomPack::isAutoOpen = true;
                show();
                return T::IsShowing() ? Handle<Popup>(T::Instance()) : Handle<Popup>();
            }};
}

// One that answers what the player did: it only waits for its turn, which lasts while that popup shows.
template<class T> void OfferInTurn(std::string_view taskName, std::function<void()> open) {
    const auto activate = [open = std::move(open)] {
        *CustomPack::isAutoOpen = true;
        open();
    };
    QueueShowManager::Instance()->Show(taskName, activate, [] { return !T::IsShowing(); });
}
