// Functions that all offers use.
#pragma once

#include "game/save/TimeManager.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/store/CustomPack.h"
#include "game/story/NewsQueue.h"

// Offers that open automatically have a cooldown. SaveShownTime saves under a key that the offer was shown now; IsCooldownOver returns
// whether `cooldown` seconds have passed since then. SaveShownTime is also called if the player opens an offer that was about to be shown.
bool IsCooldownOver(std::string_view key, std::int64_t cooldown);
void SaveShownTime(std::string_view key);
// Returns true only once per key, for a sale that opens automatically for the first time. Setting the preference to 0 allows it again.
bool TakeFirstShow(std::string_view key);
// Reports a counter to the backend, with the player's class and level.
void CountOffer(const std::string& counterType, const std::string& name, int value = 1);

// A step of an offer whose steps are taken in order.
struct OfferStep {
    CountObject reward;
    bool isSold = false;
};
// Called when the time of such an offer is over. Gives the player the free steps that a purchase has unlocked, and
// sets `next` to the step after them.
void GiveUnlockedSteps(const std::vector<OfferStep>& steps, int& next, const std::string& offer, const std::string& nameKey);

// Returns the offer as news for the NewsQueue. `show` opens the popup T and calls SaveShownTime, which starts the cooldown.
template<class T> News OfferOf(std::string_view taskName, std::function<void()> show) {
    return {.id = std::string(taskName), .rank = News::Rank::Offer, .task = std::string(taskName), .open = [show = std::move(show)] {
                *CustomPack::isAutoOpen = true;
                show();
                return T::IsShowing() ? Handle<Popup>(T::Instance()) : Handle<Popup>();
            }};
}

// Adds an offer to the popup queue, for offers that follow an action of the player. The queue continues when the popup is closed.
template<class T> void QueueOffer(std::string_view taskName, std::function<void()> open) {
    const auto activate = [open = std::move(open)] {
        *CustomPack::isAutoOpen = true;
        open();
    };
    QueueShowManager::Instance()->Show(taskName, activate, [] { return !T::IsShowing(); });
}
