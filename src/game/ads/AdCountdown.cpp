/*
 * Counts down in steps of one real second: a waitTime of 2.5 shows 3, 2, 1 with the ring at 1, 0.6
 * and 0.2, while 0 hides the object at once.
 */
#include "game/ads/AdCountdown.h"

REGISTER(AdCountdown)

Routine AdCountdown::Count(float waitTime) {
    Object().SetActive(true);
    for (float elapsed = 0; elapsed < waitTime; ++elapsed) {
        countDownText->SetText(std::to_string(int(std::ceil(waitTime - elapsed))));
        countDownCircle->SetFillAmount(1 - elapsed / waitTime);
        co_await RealSeconds(1);
    }
    Object().SetActive(false);
}
