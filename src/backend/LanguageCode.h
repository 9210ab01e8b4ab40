// Languages in which the backend sends texts to players.
#pragma once

#include <string_view>

struct LanguageCode {
    static constexpr std::string_view en = "en", vi = "vi", zh = "zh", ko = "ko", fr = "fr", hi = "hi", it = "it", pt = "pt", ru = "ru",
                                      es = "es", th = "th";
};
