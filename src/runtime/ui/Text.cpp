#include "runtime/ui/Text.h"

#include "runtime/base/Strings.h"

REGISTER(Text)

void Text::OnCreated() {
    if (key.empty()) return;
    Translate();
    Strings::onChanged->Add(this, &Text::Translate);
}

void Text::SetText(std::string newText) {
    key.clear();
    text = std::move(newText);
}

void Text::SetKey(std::string newKey, std::vector<std::string> newArguments) {
    key = std::move(newKey);
    arguments = std::move(newArguments);
    Translate();
    Strings::onChanged->Add(this, &Text::Translate);
}

void Text::Translate() {
    if (!key.empty()) text = Strings::Get(key, arguments);
}

TextStyle Text::Style() const {
    return {.size = size,
            .weight = weight,
            .color = Shown(),
            .align = align,
            .place = place,
            .wrap = wrap,
            .smallestSize = smallestSize,
            .outline = outline,
            .outlineColor = outlineColor,
            .shadow = shadow};
}

Vector2 Text::PreferredSize() const {
    if (text.empty()) return {};
    return TextLayout::Measure(text, Style(), wrap ? Object().Size().x : 0);
}

bool Text::Fits() const {
    layout.Set(text, Style(), Object().Size());
    const Vector2 overhang = layout.Size() - Object().Size();
    const float blank = 0.35f * layout.FontSize();  // empty space above and below the letters of a line
    return text.empty() || (overhang.x <= 1 && overhang.y <= blank && !layout.BreaksAWord());
}

Rect Text::PlaceOfLetters() const {
    constexpr float letterHeight = 0.65f;
    layout.Set(text, Style(), Object().Size());
    const float size = layout.FontSize();
    Vector2 low{1e6f, 1e6f}, high{-1e6f, -1e6f};
    for (const TextLayout::Letter& letter : layout.Letters()) {
        if (letter.character <= U' ') continue;
        low = {std::min(low.x, letter.pen.x), std::min(low.y, letter.pen.y)};
        high = {std::max(high.x, letter.pen.x + letter.shape.advance * size), std::max(high.y, letter.pen.y + letterHeight * size)};
    }
    if (low.x > high.x) return {};
    const Rect box = Object().LocalRect();
    return {box.x + low.x, box.Top() + low.y, high.x - low.x, high.y - low.y};
}

void Text::Draw(DrawPass& pass) const {
    if (text.empty() || pass.alpha * Shown().a <= 0) return;
    layout.Set(text, Style(), Object().Size());
    const auto draw = [&](const TextLayout& shown) {
        shown.Draw(pass.list, Object().World(), Object().LocalRect(), {1, 1, 1, pass.alpha});
    };
    if (!hasShape) return draw(layout);
    TextLayout moved = layout;
    Shape(moved.Letters());
    draw(moved);
}
