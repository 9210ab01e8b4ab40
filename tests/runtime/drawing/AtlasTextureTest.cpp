#include "runtime/drawing/AtlasTexture.h"

#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Font.h"
#include "runtime/drawing/Painter.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Scene.h"
#include "tests/support/RunTest.h"

namespace {
struct AtlasTextureTest : RunTest {
    AtlasTextureTest() { island->NewObject("Camera").Add<Camera>(); }
    void Show(std::string_view key) { island->NewObject("thing").Add<SpriteRenderer>().SetSprite(key); }
    // Draws a frame. Returns the number of sprites that were added to the atlas, not counting the plain white one.
    std::size_t Paint() {
        Painter::Paint(list);
        const auto patches = room.TakeNew();
        return std::size_t(std::ranges::count_if(patches, [](const auto& patch) { return patch.pixels.front() != 0xFFFFFFFF; }));
    }
    Handle<Scene> island = &Scenes::Make("island");
    AtlasTexture& room = AtlasTexture::Instance();
    DrawList list;
};

TEST_F(AtlasTextureTest, SpritesAreAddedWhenFirstDrawnAndDroppedOnSceneChange) {
    Show("Icons/m_21.png");
    Show("Gameplay/r_21.png");
    Show("Icons/m_21.png");
    EXPECT_EQ(Paint(), 2u);
    EXPECT_EQ(list.Calls().size(), 1u);
    EXPECT_EQ(Paint(), 0u);
    Scenes::Unload(&Scenes::Make("other"));
    Play(100ms);
    EXPECT_EQ(Paint(), 2u);
}

TEST_F(AtlasTextureTest, FullAtlasIsEmptiedToDrawNewSprite) {
    Font& font = Font::Get(FontWeight::Medium);
    Paint();
    const AtlasArea letter = font.Draw(font.Find(U'I'), 30).area;
    const std::vector<std::uint32_t> pixels(4094 * 4094);
    ASSERT_TRUE(room.Put({4094, 4094 - letter.height - 8}, pixels).width);
    Show("Gameplay/r_21.png");
    EXPECT_EQ(Paint(), 1u);
    EXPECT_EQ(list.Vertices().size(), 4u);
    font.Draw(font.Find(U'I'), 30);
    EXPECT_EQ(room.TakeNew().size(), 1u) << "after the atlas was emptied, the letter is drawn again";
}

TEST_F(AtlasTextureTest, AtlasAreasNeverOverlap) {
    std::vector<Rect> taken;
    const std::vector<std::uint32_t> pixels(200 * 200);
    for (int i = 0; i < 300; ++i) room.Put({Random::Range(1, 200), Random::Range(1, 200)}, pixels);
    for (const auto& [area, patch] : room.TakeNew()) {
        const Rect inner{float(area.x) + 0.1f, float(area.y) + 0.1f, float(area.width) - 0.2f, float(area.height) - 0.2f};
        EXPECT_TRUE(std::ranges::none_of(taken, [&](const Rect& other) { return other.Overlaps(inner); }));
        taken.push_back(inner);
    }
    EXPECT_EQ(taken.size(), 300u);
}

TEST_F(AtlasTextureTest, GreySpriteKeepsAlpha) {
    const Sprite wood = Sprite::Find("Icons/m_21.png");
    const auto middle = std::size_t(wood->levels[0].y / 2 * wood->levels[0].x + wood->levels[0].x / 2);
    const std::vector<std::uint32_t> grey = wood.Grey()->Pixels(0);
    EXPECT_EQ(grey[middle] >> 24, 255u);
    EXPECT_EQ(grey[middle] & 255, grey[middle] >> 8 & 255);
    EXPECT_EQ(grey.front() >> 24, 0u);
}
}
