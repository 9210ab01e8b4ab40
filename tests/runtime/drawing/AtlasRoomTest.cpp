#include "runtime/drawing/AtlasRoom.h"

#include "runtime/drawing/Font.h"
#include "runtime/drawing/Sprite.h"
#include "tests/support/RunTest.h"

namespace {
struct AtlasRoomTest : RunTest {
    static std::uint32_t MiddleOf(const AtlasArea& area) { return AtlasRoom::Current().Row(area, area.height / 2)[area.width / 2]; }
};

TEST_F(AtlasRoomTest, WhenItWasFullLettersAndLooksAreDrawnAgain) {
    const Sprite grey = Sprite::Find("Icons/m_21.png").Grey();
    const std::uint32_t pixel = MiddleOf(grey->areas[0]);
    EXPECT_EQ(pixel >> 24, 255u);
    EXPECT_EQ(pixel & 255, pixel >> 8 & 255);
    Font& font = Font::Get(FontWeight::Medium);
    const Font::Letter letter = font.Find(U'I');
    EXPECT_GT(font.Draw(letter, 30).area.width, 0);

    for (const int size : {900, 100, 20})
        while (AtlasRoom::Current().Take(size, size).width) {}
    EXPECT_EQ(font.Draw(letter, 400).area.width, 0) << "for this picture there is no room";
    AtlasRoom::Current().MakeRoom();
    EXPECT_EQ(MiddleOf(grey->areas[0]), pixel);
    EXPECT_GT(font.Draw(letter, 400).area.width, 0);
    EXPECT_EQ(MiddleOf(font.Draw(letter, 30).area), 0xFFFFFFFF);
}
}
