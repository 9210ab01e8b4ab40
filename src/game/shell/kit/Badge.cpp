#include "game/shell/kit/Badge.h"

REGISTER(Badge)

void Badge::Show(int count) {
    ShowWord(count > 99 ? "99+" : std::to_string(count));
    Object().SetActive(count > 0);
}

void Badge::ShowWord(const std::string& word) {
    constexpr std::size_t longestInCircle = 3;
    constexpr float wide = 2.1f;
    const float height = Object().Size().y;
    Object().SetSize({word.size() > longestInCircle ? height * wide : height, height});
    number->SetText(word);
}
