#include "game/liveops/line/Medal.h"

#include "game/save/GameUtils.h"

REGISTER(Medal)

void Medal::Show(int place) {
    constexpr int lastWithMedal = 3;
    picture->SetSprite("Events/medal_" + std::to_string(std::min(place, lastWithMedal + 1)));
    number->SetText(std::to_string(place));
}

// 11, 12 and 13 do not end like 1, 2 and 3.
std::string Medal::Ordinal(int place) {
    const int last = place % 10, tens = place / 10 % 10;
    const bool isPlain = last < 1 || last > 3 || tens == 1;
    return GameUtils::GetTranslateText(isPlain ? "ordinal_n" : "ordinal_" + std::to_string(last), {std::to_string(place)});
}
