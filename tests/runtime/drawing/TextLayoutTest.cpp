#include "runtime/drawing/TextLayout.h"

#include "runtime/base/Text.h"
#include "tests/support/RunTest.h"

namespace {
struct TextLayoutTest : RunTest {
    TextLayout text;
};

TEST_F(TextLayoutTest, BreaksLinesBetweenWords) {
    const TextStyle style{.size = 20, .align = TextAlign::Left};
    const float one = TextLayout::Measure("Chop the tree", style).x;
    EXPECT_GT(one, 80);
    EXPECT_LT(one, 160);
    EXPECT_EQ(TextLayout::Measure("Chop the tree", style, one).y, TextLayout::Measure("x", style).y);
    const Vector2 two = TextLayout::Measure("Chop the tree", style, one - 1);
    EXPECT_NEAR(two.x, TextLayout::Measure("the tree", style).x, 0.01f) << "the space at the end of a line has no width";
    EXPECT_NEAR(two.y - TextLayout::Measure("x", style).y, 24, 0.01f);

    text.Set("a\n\nb", style, {});
    EXPECT_EQ(text.LineCount(), 3);
    text.Set("Donaudampfschifffahrt", style, {60, 100});
    EXPECT_GT(text.LineCount(), 2) << "a word that is too long is broken";
    EXPECT_LE(text.Size().x, 60.1f);
    text.Set("", style, {60, 100});
    EXPECT_EQ(text.Size().x, 0);
}

TEST_F(TextLayoutTest, BalancesLinesInEveryAlignment) {
    for (const TextAlign align : {TextAlign::Left, TextAlign::Center, TextAlign::Right}) {
        const TextStyle style{.size = 20, .align = align};
        const float almostAll = TextLayout::Measure("tick tock tick tock", style).x - 1;
        text.Set("tick tock tick tock", style, {almostAll, 60});
        EXPECT_EQ(text.LineCount(), 2);
        EXPECT_NEAR(text.Size().x, TextLayout::Measure("tick tock", style).x, 0.01f);
        text.Set("Tick. Tock, tick, tock.", style, {almostAll, 60});
        EXPECT_NEAR(text.Size().x, TextLayout::Measure("Tock, tick, tock.", style).x, 0.01f) << "a sentence that fits gets its own line";
    }
}

TEST_F(TextLayoutTest, PrefersLineBreaksAfterSentencesAndPhrases) {
    const TextStyle style{.size = 20};
    for (const std::string expected : {
             "Grayson, inventor. Is it Tuesday already? / I only went in to fetch a screw.",
             "Six stars, a little coal to wake them, / and tea for those who watch.",
             "The water is... not quite / what we drink at home.",
             "El loro lleva un regalo / a tu isla por tu paciencia.",
             "The rain temple. / Since its frogs were stolen, / nobody has told the rain when to stop.",
             "When a star shines, / claim its prize here. / So off to work!",
             "Timber. / Everything here / starts with it.",
         }) {
        const std::string whole = ReplaceAll(expected, "/ ", "");
        std::string lines;
        text.Set(whole, style, {0.7f * TextLayout::Measure(whole, style).x, 80});
        float row = text.Letters()[0].pen.y;
        for (const TextLayout::Letter& letter : text.Letters()) {
            if (std::exchange(row, letter.pen.y) != letter.pen.y) lines += "/ ";
            lines += char(letter.character);
        }
        EXPECT_EQ(lines, expected);
    }
}

TEST_F(TextLayoutTest, BreaksAfterSentencesOnlyIfTextStillFits) {
    const TextStyle style{.size = 20};
    const std::string words = "Snobs. If we aren't good enough for them yet, the quests at home will help.";
    const float width = 0.7f * TextLayout::Measure(words, style).x;
    const Vector2 inTwoLines = TextLayout::Measure(words, style, width);
    text.Set(words, style, {width, inTwoLines.y + 23});
    EXPECT_EQ(text.Size(), inTwoLines);
    text.Set(words, style, {width, inTwoLines.y + 24});
    EXPECT_EQ(text.LineCount(), 3);
    text.Set(words + "\nGoodbye!", style, {width, inTwoLines.y + 24});
    EXPECT_EQ(text.LineCount(), 3);
}

// Mails can be of any length, and the game cannot continue until the text is laid out.
TEST_F(TextLayoutTest, VeryLongTextIsLaidOutQuickly) {
    std::string wall, list;
    for (int i = 0; i < 2'000; ++i) wall += "tick tock ", list += "tick tock\n";
    for (const std::string& words : {wall, list}) {
        const auto start = std::chrono::steady_clock::now();
        text.Set(words, {.size = 20}, {60, 400});
        EXPECT_GE(text.LineCount(), 4000);
        EXPECT_LT(std::chrono::steady_clock::now() - start, 3s);
    }
}

TEST_F(TextLayoutTest, ShortColoredPhraseStaysOnOneLine) {
    const TextStyle style{.size = 20, .align = TextAlign::Left};
    const auto linesOfTheRed = [&](const std::string& red) {
        text.Set("tick tock <color=#E42923>" + red + "</color> tick", style, {TextLayout::Measure("tick tock tick", style).x + 1, 90});
        std::set<float> lines;
        for (const TextLayout::Letter& letter : text.Letters())
            if (letter.color != style.color) lines.insert(letter.pen.y);
        return lines.size();
    };
    EXPECT_EQ(linesOfTheRed("tick tock"), 1u);
    EXPECT_GT(linesOfTheRed("tick tock tick tock tick"), 1u) << "a coloured text as long as a sentence can break";
    text.Set("<color=#E42923>Tap the bridge</color> to see what it takes to mend it.", style, {383, 90});
    EXPECT_LT(text.Letters()[15].pen.y, text.Letters()[0].pen.y) << "a coloured phrase can have its own line";
    text.Set("<color=#E42923>tick tock</color>", style, {TextLayout::Measure("tick toc", style).x, 90});
    EXPECT_NEAR(text.Size().x, TextLayout::Measure("tock", style).x, 0.01f) << "if the phrase does not fit, it breaks between words";
}

TEST_F(TextLayoutTest, ColorTagsColorTextAndTakeNoRoom) {
    const TextStyle style{.color = {0, 0, 0, 1}};
    text.Set("5 <color=#E42923>/ 7</color> ñ", style, {300, 40});
    const auto& letters = text.Letters();
    ASSERT_EQ(letters.size(), 7u);
    EXPECT_EQ(letters[0].color, style.color);
    EXPECT_EQ(letters[2].color, *ParseColor("#E42923"));
    EXPECT_EQ(letters[6].color, style.color);
    EXPECT_EQ(letters[6].character, U'ñ');
    EXPECT_EQ(text.Size().x, TextLayout::Measure("5 / 7 ñ", style).x);
    text.Set("a < b <c>", style, {300, 40});
    EXPECT_EQ(text.Letters().size(), 9u) << "text in angle brackets that is not a colour tag is shown";
}

TEST_F(TextLayoutTest, FontContainsLettersOfOtherAlphabets) {
    Font& font = Font::Get(FontWeight::SemiBold);
    for (const char32_t letter : {U'ñ', U'ő', U'Ж', U'ệ'}) EXPECT_NE(font.Find(letter).glyph, 0) << std::uint32_t(letter);
}

TEST_F(TextLayoutTest, ShrinksUntilItFits) {
    text.Set("A rather long title", {.size = 34, .wrap = false, .smallestSize = 10}, {150, 40});
    EXPECT_LE(text.Size().x, 150.1f);
    EXPECT_GT(text.Size().x, 130) << "it shrinks no more than necessary";
    text.Set("Short", {.size = 34, .wrap = false, .smallestSize = 10}, {150, 60});
    EXPECT_EQ(text.FontSize(), 34);
}

TEST_F(TextLayoutTest, PositionFollowsAlignment) {
    text.Set("Go", {.size = 20, .align = TextAlign::Right, .place = TextPlace::Top}, {200, 100});
    const float width = text.Size().x;
    EXPECT_NEAR(text.Letters()[0].pen.x, 200 - width, 0.01f);
    text.Set("Go", {.size = 20, .align = TextAlign::Center, .place = TextPlace::Bottom}, {200, 100});
    EXPECT_NEAR(text.Letters()[0].pen.x, 100 - width / 2, 0.01f);
    EXPECT_LT(text.Letters()[0].pen.y, -75);
}
}
