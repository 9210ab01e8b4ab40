#include "game/shell/interface/ShapedTexts.h"

#include "runtime/base/Clock.h"

REGISTER(TextWave)
REGISTER(CurvedText)

void TextWave::Shape(std::vector<TextLayout::Letter>& letters) const {
    for (std::size_t i = 0; i < letters.size(); ++i)
        letters[i].pen.y += amplitude * float(std::sin(Clock::GameSeconds() * double(frequency) + double(i)));
}

void CurvedText::Shape(std::vector<TextLayout::Letter>& letters) const {
    const float count = float(letters.size());
    for (std::size_t i = 0; i < letters.size(); ++i) {
        const float angle = 2 * std::numbers::pi_v<float> / count * (float(i) - count / 2);
        letters[i].pen.x += radius * std::sin(angle);
        letters[i].pen.y += radius * std::cos(angle);
    }
}
