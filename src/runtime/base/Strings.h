// All texts that the player reads, per language. The tables `strings/<language>/<topic>.json` are merged.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"

class Strings {
public:
    struct Language {
        std::string code;  // "en"
        std::string name;  // "English (en)"
    };
    static std::vector<Language> Languages();
    static const std::string& CurrentLanguage();
    // Visible texts change at once. An unknown language changes nothing.
    static void Select(std::string_view code);
    static inline PerRun<Event<>> onChanged;

    static bool Has(std::string_view key);
    // Returns the text with {0}, {1}… replaced. A missing key gives "No translation found for '<key>'", and is logged.
    static std::string Get(std::string_view key, const std::vector<std::string>& arguments = {});
};

// Replaces {0}, {1}, also with the number formats {0:00.00} and {0:D2}.
std::string Format(std::string_view text, const std::vector<std::string>& arguments);
