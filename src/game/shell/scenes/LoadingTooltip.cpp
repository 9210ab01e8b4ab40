/*
 * Draws random tip keys in an endless routine; a number without a text leaves the old tip standing
 * and is retried after 0.1 seconds.
 */
#include "game/shell/scenes/LoadingTooltip.h"

#include "runtime/base/Random.h"
#include "runtime/base/Strings.h"

REGISTER(LoadingTooltip)

Routine LoadingTooltip::ShowTips() {
    constexpr int tips = 13;
    while (true) {
        const std::string key = "loading_tip_" + std::to_string(Random::Range(1, tips + 1));
        const bool isKnown = Strings::Has(key);
        if (isKnown) textTooltip->SetKey(key);
        co_await RealSeconds(isKnown ? 2 : 0.1);
    }
}
