/*
 * Keeps show times and first-show marks in the preferences, reports counters, and settles offers
 * with ordered steps when their time is over.
 */
#include "game/offers/OfferTools.h"

#include "game/rewards/Rewards.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Preferences.h"

bool IsCooldownOver(std::string_view key, std::int64_t cooldown) { return TimeManager::SecondsSince(key) > cooldown; }
void SaveShownTime(std::string_view key) { Preferences::SetInt(key, TimeManager::UnixTimeNow()); }

bool TakeFirstShow(std::string_view key) {
    if (Preferences::GetInt(key) != 0) return false;
    Preferences::SetInt(key, 1);
    return true;
}

void CountOffer(const std::string& counterType, const std::string& name, int value) {
    VyrAnalytics::CounterLog({{name, value}}, counterType, "", "", std::to_string(PlayerClassifyController::GetPlayerClassifyLevel()),
                             std::to_string(DataWrapperInfo::Level()));
}

void GiveUnlockedSteps(const std::vector<OfferStep>& steps, int& next, const std::string& offer, const std::string& nameKey) {
    // An index outside the list is pulled back to its ends: with 5 steps, 7 becomes 5, and nothing
    // is left to give.
    const auto current = steps.begin() + std::clamp(next, 0, int(steps.size()));
    // Example: of four steps, the first and last are for sale and `next` is 1. The search stops at
    // index 3, a purchase lies before index 1, so steps 1 and 2 are given and `next` becomes 3.
    const auto nextSold = std::ranges::find(current, steps.end(), true, &OfferStep::isSold);
    const bool hasPaid = std::ranges::find(steps.begin(), current, true, &OfferStep::isSold) != current;
    if (!hasPaid || current == nextSold) return;

    EndedEvent ended{.kind = ResultPopup::onlyPrizes, .event = offer, .nameKey = nameKey};
    std::ranges::transform(current, nextSold, std::back_inserter(ended.prizes), &OfferStep::reward);
    ended.pending = {Rewards::AddPending({ended.prizes, offer})};
    // Moving `next` prevents a second payout: another call starts at the step for sale and returns
    // early.
    next = int(nextSold - steps.begin());
    NewsQueue::EventEnded(std::move(ended));
}
