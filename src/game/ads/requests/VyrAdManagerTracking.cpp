/*
 * Counts and logs exceptions of the ad code. Try turns an exception into false, so callers can
 * treat it like a source without an ad.
 */
#include "game/ads/requests/VyrAdManagerTracking.h"

#include "game/online/partners/TimeCounter.h"

void VyrAdManagerTracking::CounterLog(std::string_view counter) { LogTimeCounter(CounterType, std::string(counter)); }

void VyrAdManagerTracking::Report(std::string_view counter, std::string_view logged, const std::exception& error) {
    CounterLog(counter);
    LogError(std::string(logged) + error.what());
}

bool VyrAdManagerTracking::Try(std::string_view counter, std::string_view logged, const std::function<bool()>& action) {
    // Catches only std::exception and types derived from it.
    try {
        return action();
    } catch (const std::exception& error) {
        Report(counter, logged, error);
        return false;
    }
}
