// The ring in the corner of an advertisement: it counts the seconds that are left, in real time, and is gone then.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class AdCountdown : public Component {
public:
    // Await it in a routine of the advertisement.
    Routine Count(float waitTime);

private:
    Handle<Text> countDownText;
    Handle<Image> countDownCircle;
    DESCRIBE(AdCountdown, Component, countDownText, countDownCircle)
};
