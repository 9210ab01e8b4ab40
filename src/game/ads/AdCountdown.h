// The countdown ring in the corner of an ad. Shows the remaining seconds in real time, then hides itself.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class AdCountdown : public Component {
public:
    // Awaited by a routine of the ad.
    Routine Count(float waitTime);

private:
    Handle<Text> countDownText;
    Handle<Image> countDownCircle;
    DESCRIBE(AdCountdown, Component, countDownText, countDownCircle)
};
