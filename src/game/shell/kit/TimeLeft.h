// Writes how long something still lasts, second by second, into the text on its object or the first one below.
#pragma once

#include "runtime/ui/Text.h"

class TimeLeft : public Component {
public:
    enum class Format {
        Coloured,  // "1d 02h 03m", "2h 03m", "03m 04s"; the last fifth of the total is red
        Days,      // "1d 02h 03m", "02h 03m 04s"
        Hours,     // "2h 03m 04s", "03m 04s"
        Short,     // "1d 02h", "2h 03m", "3m 04s"
        Today,     // "02h 03m 04s"
        Digital,   // "02:03:04"
    };

    // Until that time of the game's clock; `onEnd` runs once, when it is reached while this is shown.
    void CountDownTo(std::int64_t unixTime, std::int64_t totalSeconds, std::function<void()> onEnd = {});
    void CountDownTo(std::int64_t unixTime, std::function<void()> onEnd = {}) { CountDownTo(unixTime, 0, std::move(onEnd)); }
    // From each midnight on to the next.
    void CountDownToMidnight(std::function<void()> onMidnight = {});
    // Nothing is counted until the next call of the others.
    void StandStill(std::string words);

    Text& Label() const { return *Object().GetInChildren<Text>(true); }

    std::string color = "8d3b16";                                 // of Coloured: dark brown, for a cream label
    std::function<std::string(std::int64_t seconds)> asSentence;  // in place of the format

    void OnFrame() override;

private:
    void Write();
    std::string Formatted() const;

    Format format = Format::Coloured;
    std::string colorAtEnd = "E42923";
    std::string wordAtEnd;  // the key of a text, in place of no days and no hours
    std::optional<std::int64_t> endTime;
    std::int64_t total = 0, shownSeconds = 0;
    std::function<void()> onTimeUp;
    DESCRIBE(TimeLeft, Component, format, color, colorAtEnd, wordAtEnd)
};
ENUM_NAMES(TimeLeft::Format, Coloured, Days, Hours, Short, Today, Digital)
