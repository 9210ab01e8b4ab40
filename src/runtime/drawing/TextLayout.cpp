#include "runtime/drawing/TextLayout.h"

#include <numeric>

#include "runtime/base/Run.h"
#include "runtime/base/Text.h"

namespace {
std::optional<Color> TagColor(std::string_view name) {
    if (name == "red") return Color{1, 0, 0, 1};
    return ParseColor(name);
}

// Returns the length of a colour tag at the beginning of the text, or 0 if there is none.
std::size_t ReadTag(std::string_view text, std::vector<Color>& colors) {
    constexpr std::string_view begin = "<color=", end = "</color>";
    if (text.starts_with(end)) {
        if (colors.size() > 1) colors.pop_back();
        return end.size();
    }
    const std::size_t close = text.find('>');
    if (!text.starts_with(begin) || close == std::string_view::npos) return 0;
    const auto color = TagColor(text.substr(begin.size(), close - begin.size()));
    if (!color) return 0;
    colors.push_back(*color);
    return close + 1;
}

// A no-break space, between words that stay on one line.
constexpr char32_t noBreakSpace = U'\u00A0';

bool IsBlank(const TextLayout::Letter& letter) { return letter.character == U' '; }
bool IsOneOf(const TextLayout::Letter& letter, std::u32string_view characters) {
    return characters.find(letter.character) != characters.npos;
}
// The sentence goes on in "One, two... three" and in "no. 3".
bool IsBetweenSentences(const TextLayout::Letter& last, const TextLayout::Letter& next) {
    const bool goesOn = (next.character >= U'a' && next.character <= U'z') || (next.character >= U'0' && next.character <= U'9');
    return IsOneOf(last, U".!?…") && !goesOn;
}

constexpr float endless = std::numeric_limits<float>::max();
float RoomOfALine(const TextStyle& style, Vector2 box) { return style.wrap && box.x > 0 ? box.x + 0.01f : endless; }

// A cache for Measure, because components that adapt to a text ask for its size on every frame.
PerRun<std::array<TextLayout, 256>> measured;
}

void TextLayout::Set(std::string_view newText, const TextStyle& newStyle, Vector2 newBox) {
    if (newText == text && newStyle == style && newBox == box && fontSize > 0) return;
    text = newText;
    style = newStyle;
    box = newBox;
    Read();
    fontSize = style.size;
    Arrange();
    if (style.smallestSize <= 0 || Fits()) return;
    // Searches the largest size that fits, to half a unit.
    float fits = style.smallestSize, tooLarge = style.size;
    while (tooLarge - fits > 0.5f) {
        fontSize = (fits + tooLarge) / 2;
        Arrange();
        (Fits() ? fits : tooLarge) = fontSize;
    }
    fontSize = fits;
    Arrange();
}

bool TextLayout::Fits() const { return size.x <= box.x + 0.01f && size.y <= box.y + 0.01f && !breaksAWord; }

void TextLayout::Read() {
    letters.clear();
    std::vector<Color> colors{style.color};
    Font& font = Font::Get(style.weight);
    for (std::size_t at = 0; at < text.size();) {
        const std::string_view rest = std::string_view(text).substr(at);
        if (rest[0] == '<')
            if (const std::size_t tag = ReadTag(rest, colors)) {
                at += tag;
                continue;
            }
        Letter& letter = letters.emplace_back();
        letter.character = NextCharacter(text, at);
        letter.color = colors.back();
        if (letter.character != U'\n') letter.shape = font.Find(letter.character);
        if (letters.size() > 1) letter.kerning = font.Kerning(letters[letters.size() - 2].shape, letter.shape);
    }
    KeepColouredWordsTogether();
}

// A few coloured words tell the player what to do. They stay on one line if they fit, so that they are read at a glance.
void TextLayout::KeepColouredWordsTogether() {
    constexpr std::ptrdiff_t few = 20;
    for (auto letter = letters.begin(); letter != letters.end();) {
        const Color shade = letter->color;
        const auto end = std::find_if(letter, letters.end(), [&](const Letter& next) { return next.color != shade; });
        const float width =
            std::accumulate(letter, end, 0.0f, [&](float sum, const Letter& next) { return sum + next.shape.advance * style.size; });
        const bool isHeld = shade != style.color && end - letter <= few && width <= RoomOfALine(style, box);
        for (; letter != end; ++letter)
            if (isHeld && IsBlank(*letter)) letter->character = noBreakSpace;
    }
}

// Breaks the lines, and places every letter.
void TextLayout::Arrange() {
    lines.clear();
    breaksAWord = false;
    for (std::size_t first = 0, end = 0; first <= letters.size(); first = ++end) {
        while (end < letters.size() && letters[end].character != U'\n') ++end;
        BreakParagraph(first, end);
    }

    const Font& font = Font::Get(style.weight);
    size = {0, HeightOf(lines.size())};
    for (std::size_t i = 0; i < lines.size(); ++i) {
        const Line& line = lines[i];
        size.x = std::max(size.x, line.width);
        const float base = -font.Ascent() * fontSize - float(i) * style.lineHeight * fontSize;
        for (std::size_t j = line.first; j < line.end; ++j) letters[j].pen.y = base;
    }
    const float top = style.place == TextPlace::Top ? 0 : style.place == TextPlace::Middle ? (size.y - box.y) / 2 : size.y - box.y;
    for (const Line& line : lines) {
        const float left = style.align == TextAlign::Left     ? 0
                           : style.align == TextAlign::Center ? (box.x - line.width) / 2
                                                              : box.x - line.width;
        for (std::size_t j = line.first; j < line.end; ++j) letters[j].pen = letters[j].pen + Vector2{left, top};
    }
}

float TextLayout::HeightOf(std::size_t lineCount) const {
    const Font& font = Font::Get(style.weight);
    return float(lineCount - 1) * style.lineHeight * fontSize + (font.Ascent() + font.Descent()) * fontSize;
}

void TextLayout::BreakParagraph(std::size_t first, std::size_t end) {
    const float room = RoomOfALine(style, box);
    const std::size_t before = lines.size();
    BreakLines(first, end, room);
    std::size_t mostLines = lines.size() - before;
    constexpr std::size_t manyLines = 30;  // the search for the best breaks takes a time that grows with their square
    if (mostLines < 2 || mostLines > manyLines || breaksAWord) return;
    const bool hasRoomForAnother = end == letters.size() && HeightOf(lines.size() + 1) <= box.y + 0.01f;
    if (hasRoomForAnother) ++mostLines;
    lines.resize(before);
    for (const std::size_t next : BestBreaks(first, end, room, mostLines)) {
        BreakLines(first, next, endless);
        first = next;
    }
}

// Fills one line after the other. Breaks between words, or within a word that is too long for a line.
void TextLayout::BreakLines(std::size_t first, std::size_t last, float room) {
    while (first <= last) {
        float pen = 0, width = 0;  // `width` does not include blanks at the end
        std::size_t end = first, next = last + 1;
        float widthAtBreak = 0;
        std::size_t lastBreak = first;  // the first letter after a blank
        for (; end < last; ++end) {
            Letter& letter = letters[end];
            if (end > first) pen += letter.kerning * fontSize;
            const float right = pen + letter.shape.advance * fontSize;
            if (right > room && !IsBlank(letter) && end > first) break;
            letter.pen.x = pen;
            pen = right;
            if (IsBlank(letter)) widthAtBreak = width, lastBreak = end + 1;
            else width = right;
        }
        if (end < last && lastBreak > first) end = next = lastBreak, width = widthAtBreak;
        else if (end < last) next = end, breaksAWord = true;
        lines.push_back({first, end, width});
        first = next;
    }
}

// Finds the line breaks with the lowest costs. The costs of a line are:
// - the square of its empty part, which makes lines few and even;
// - 1 if a sentence ends within it, but it also begins or ends in the middle of a sentence;
// - 0.4, divided by the length of its last word, if it ends without punctuation: "the" belongs to the next line;
// - 0.05 for a single word that is no whole sentence, unless its colour makes it stand out.
std::vector<std::size_t> TextLayout::BestBreaks(std::size_t first, std::size_t end, float room, std::size_t mostLines) const {
    struct Way {  // the cheapest way from the beginning to a place where a line can begin
        float cost = endless;
        std::size_t lastLine = 0;
        bool tearsSentence = false;
    };
    std::vector<std::vector<Way>> ways(mostLines + 1, std::vector<Way>(end + 1 - first));  // by the number of their lines
    ways[0][0].cost = 0;
    for (std::size_t count = 0; count < mostLines; ++count) {
        for (std::size_t line = first; line < end; ++line) {
            const Way& way = ways[count][line - first];
            if (way.cost == endless) continue;
            float width = 0;
            std::size_t word = line;
            bool endsSentence = false;
            for (std::size_t i = line; i < end; ++i) {
                if (i > line) width += letters[i].kerning * fontSize;
                width += letters[i].shape.advance * fontSize;
                if (IsBlank(letters[i])) continue;
                if (width > room) break;
                std::size_t next = i + 1;
                while (next < end && IsBlank(letters[next])) ++next;
                if (next == i + 1 && next < end) continue;  // within a word
                const bool tearsSentence = next < end && !IsBetweenSentences(letters[i], letters[next]);
                const float emptyPart = 1 - width / room;
                float cost = way.cost + emptyPart * emptyPart;
                const bool isPart = way.tearsSentence || tearsSentence;
                if (isPart && endsSentence) cost += 1;
                const bool standsOut = letters[i].color != style.color && letters[i].color.a > 0;  // a hidden caret is transparent
                if (isPart && word == line && !standsOut) cost += 0.05f;
                if (!IsOneOf(letters[i], U",;:.!?…")) cost += 0.4f / float(i + 1 - word);
                if (Way& best = ways[count + 1][next - first]; cost < best.cost) best = {cost, line, tearsSentence};
                endsSentence |= !tearsSentence;
                word = next;
            }
        }
    }
    std::size_t count = mostLines;
    if (ways[count - 1].back().cost <= ways[count].back().cost) --count;
    std::vector<std::size_t> breaks;
    for (std::size_t at = end; at > first; at = ways[count--][at - first].lastLine) breaks.insert(breaks.begin(), at);
    return breaks;
}

void TextLayout::Draw(DrawList& list, const WorldPose& pose, const Rect& where, Color tint) const {
    const float perUnit = std::hypot(pose.yx, pose.yy) * list.GetView().scale;
    const int pixels = int(std::ceil(fontSize * perUnit - 0.05f));
    if (pixels < 1 || pixels > 400) return;
    const float unit = fontSize / float(pixels);  // size of one pixel of the letters' images
    Font& font = Font::Get(style.weight);
    const Vector2 corner{where.x, where.Top()};
    // Base lines are moved to the border between two rows of pixels, which keeps small letters crisp.
    const auto onPixels = [&](float y) {
        if (pose.xy != 0 || pose.yy <= 0) return y;
        const float offset = list.GetView().origin.y + pose.position.y * list.GetView().scale;
        return (std::round(y * perUnit + offset) - offset) / perUnit;
    };
    const auto drawAll = [&](Vector2 offset, float rim, int blur, const Color* only) {
        for (const Letter& letter : letters) {
            if (letter.character == U'\n' || IsBlank(letter)) continue;
            const LetterPicture& picture = font.Draw(letter.shape, pixels, rim, blur);
            if (!picture.area.width) continue;
            const float width = float(picture.area.width) * unit, height = float(picture.area.height) * unit;
            const Vector2 pen = corner + offset + letter.pen;
            const Vector2 at = Vector2{pen.x, onPixels(pen.y)} + Vector2{picture.left, picture.top} * unit;
            list.AddArea(picture.area, pose, {at.x, at.y - height, width, height},
                         (only ? *only * Color{1, 1, 1, letter.color.a} : letter.color) * tint);
        }
    };
    const float rim = style.outline / unit;
    if (style.shadow > 0) drawAll({0, -style.shadow}, rim, std::max(1, int(std::lround(style.shadow / unit / 2))), &style.shadowColor);
    if (style.outline > 0) drawAll({}, rim, 0, &style.outlineColor);
    drawAll({}, 0, 0, nullptr);
}

Vector2 TextLayout::Measure(std::string_view text, const TextStyle& style, float width) {
    TextLayout& layout = (*measured)[std::hash<std::string_view>()(text) % measured->size()];
    TextStyle whole = style;
    whole.smallestSize = 0;
    layout.Set(text, whole, {width, 0});
    return layout.Size();
}
