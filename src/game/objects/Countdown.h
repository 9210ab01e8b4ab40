// The clock above something that takes its time, with a button for who does not want to wait: a gem for every five
// minutes begun, and the last half minute for nothing. Its template is `objects/Countdown`.
#pragma once

#include "game/shell/SceneRoles.h"
#include "game/shell/kit/PriceButton.h"

class Countdown : public Component {
public:
    static int PriceOf(std::int64_t secondsLeft);
    // Takes the price, or leads who cannot pay it to the offers and answers false. The id is for the books.
    static bool PayToFinish(std::int64_t secondsLeft, const std::string& id, void (*offer)() = OpenGemOffers);

    void Show(std::int64_t secondsLeft);

private:
    std::string TimeText(std::int64_t seconds) const;

    Handle<Text> textCountDown;
    Handle<PriceButton> btnFinish;
    bool isShort = true;  // "1h02m" in place of "1h 02m 05s"
    DESCRIBE(Countdown, Component, textCountDown, btnFinish, isShort)
};
