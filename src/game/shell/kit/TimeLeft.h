// Countdown: writes the remaining time into the text of its object, or else into the first text below it.
#pragma once

#include "runtime/ui/Text.h"

class TimeLeft : public Component {
public:
    enum class Format {
        Coloured,  // "1d 02h 03m", "2h 03m", "03m 04s"; red during the last fifth of `totalSeconds`, if given
        Days,      // "1d 02h 03m", "02h 03m 04s"
        Hours,     // "2h 03m 04s", "03m 04s"
        Today,     // "02h 03m 04s"
        Digital,   // "02:03:04"
    };

    // Counts down to `unixTime` on the game clock. `onEnd` runs once, when that time has been reached and this object is visible.
    void CountDownTo(std::int64_t unixTime, std::int64_t totalSeconds, std::function<void()> onEnd = {});
    void CountDownTo(std::int64_t unixTime, std::function<void()> onEnd = {}) { CountDownTo(unixTime, 0, std::move(onEnd)); }
    // Counts down to midnight UTC, and starts again each time.
    void CountDownToMidnight(std::function<void()> onMidnight = {});
    // Shows a fixed text instead, until a countdown is started again.
    void ShowText(std::string words);

    Text& Label() const { return *Object().GetInChildren<Text>(true); }

    std::string color = "8d3b16";                                   // for Format::Coloured; dark brown suits a cream label
    std::function<std::string(std::int64_t seconds)> customFormat;  // replaces `format` if set

    void OnFrame() override;

private:
    void Write();
    std::string Formatted() const;

    Format format = Format::Coloured;
    std::string colorAtEnd = "E42923";
    std::string wordAtEnd;  // text key; shown instead of a time when none is left, with colorAtEnd as its {0}
    std::optional<std::int64_t> endTime;
    std::int64_t total = 0, shownSeconds = 0;
    std::function<void()> onTimeUp;
    DESCRIBE(TimeLeft, Component, format, color, colorAtEnd, wordAtEnd)
};
ENUM_NAMES(TimeLeft::Format, Coloured, Days, Hours, Today, Digital)
