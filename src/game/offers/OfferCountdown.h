// The time that an offer has left, counted down on its panel.
#pragma once

#include "runtime/ui/Text.h"

class OfferCountdown : public Component {
public:
    // Until that time of the game's clock; `onEnd` runs once, when it is reached while this is shown.
    void CountDownTo(std::int64_t unixTime, std::function<void()> onEnd = {});
    Text& Label() const { return *text; }

    void OnFrame() override;

private:
    void Write();

    Handle<Text> text;
    std::optional<std::int64_t> endTime;
    std::int64_t shownSeconds = 0;
    std::function<void()> onTimeUp;
    DESCRIBE(OfferCountdown, Component, text)
};
