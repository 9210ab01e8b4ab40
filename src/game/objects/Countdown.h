// Countdown above an object, with a button to end the wait for gems: one gem per started five minutes, free in the last 30 seconds.
// Its template is `objects/Countdown`.
#pragma once

#include "game/shell/SceneRoles.h"
#include "game/shell/kit/PriceButton.h"

class Countdown : public Component {
public:
    static int PriceOf(std::int64_t secondsLeft);
    // Takes the price in gems. If the player has too few, calls `offer` and returns false. `id` is reported to analytics.
    static bool PayToFinish(std::int64_t secondsLeft, const std::string& id, void (*offer)() = OpenGemOffers);

    void Show(std::int64_t secondsLeft);
    void LockPriceBriefly() { btnFinish->LockBriefly(); }

private:
    std::string TimeText(std::int64_t seconds) const;

    Handle<Text> textCountDown;
    Handle<PriceButton> btnFinish;
    bool isShort = true;  // "1h02m" instead of "1h 02m 05s"
    DESCRIBE(Countdown, Component, textCountDown, btnFinish, isShort)
};
