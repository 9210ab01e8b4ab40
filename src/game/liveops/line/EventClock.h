// The time that an event has left, counted down in an icon's label or a popup; the last fifth is red.
#pragma once

#include "runtime/ui/Text.h"

class EventClock : public Component {
public:
    // `onEnd` runs once, when the time is up while this is shown.
    void CountDownTo(std::int64_t unixTime, std::int64_t totalSeconds, std::function<void()> onEnd = {});
    // Nothing is counted until the next call of the other.
    void StandStill(const std::string& words);

    void OnFrame() override;

private:
    void Write();

    Handle<Text> text;
    std::string color = "8d3b16";  // dark brown, for a cream label
    std::string colorAtEnd = "8d3b16";
    std::string wordAtEnd;  // the key of a text, in place of no days and no hours
    std::optional<std::int64_t> endTime;
    std::int64_t total = 0, shownSeconds = 0;
    std::function<void()> onTimeUp;
    DESCRIBE(EventClock, Component, text, color, colorAtEnd, wordAtEnd)
};
