// Shared helper functions: countdown texts, dates, scrambling of save files.
#pragma once

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"

template<class T> struct EnumNames;  // see ENUM_NAMES

class Utils {
public:
    // Scrambles a save's text, so that it cannot be read at a glance. A second call restores the text.
    static constexpr std::string_view KEY = "mirelis";
    static std::string XOROperator(std::string_view text, std::string_view key = KEY);

    // --- Dates, in UTC ---
    static UtcTime ConvertFromUnixTime(double timeStamp);
    static double ConvertToUnixTime(UtcTime time);
    static std::int64_t GetNextDayUnixTime(std::int64_t unixTimeNow);  // the next midnight
    static std::chrono::year_month_day DateOf(std::int64_t unixTime);

    // --- Durations ---
    static constexpr std::int64_t secondsADay = 86'400;
    static int GetDays(float totalSeconds) { return int(totalSeconds / secondsADay); }
    static int GetHours(float totalSeconds) { return int(totalSeconds / 3600); }
    static int GetHoursInDay(float totalSeconds) { return GetHours(totalSeconds) % 24; }
    static int GetMinutes(float totalSeconds) { return int(totalSeconds / 60) % 60; }
    static int GetSeconds(float totalSeconds) { return int(std::fmod(totalSeconds, 60.0f)); }

    static std::string FormatTime(int timeMinute);                 // "2h 05m 00s", "59m 00s"
    static std::string FormatTimeSecond(std::int64_t timeSecond);  // "1h 00m 00s", "59m 59s"
    static std::string FormatTimeDay(std::int64_t timeSecond);     // "1d 01h 01m", "01h 01m 01s"
    // With a colour tag: the given colour, or red during the last fifth of the total time.
    static std::string FormatTimeToDisplay(std::int64_t timeLeftInSecond, std::int64_t totalTime, std::string_view defaultColorHex);

    // "MCMXCIV"; empty for 0.
    static std::string ToRoman(int number);

    // Returns the enum member with exactly this name; throws if there is none.
    template<class T> static T ConvertStringToEnum(std::string_view stringValue) {
        std::optional<T> found;
        EnumNames<T>::Each([&](std::string_view name, T member) {
            if (name == stringValue) found = member;
        });
        return found ? *found : throw WrongValueError(std::string(stringValue) + " is not defined in " + NameOf(typeid(T)));
    }

    // For signing in with a third party: a random nonce, and its SHA-256 hash.
    static std::string GenerateRandomString(int length);
    static std::string GenerateSHA256NonceFromRawNonce(std::string_view rawNonce);
};
