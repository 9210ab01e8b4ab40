#include "runtime/drawing/PictureFile.h"

#include "runtime/drawing/Renderer.h"
#include "tests/support/RunTest.h"

namespace {
struct PictureFileTest : RunTest {};

TEST_F(PictureFileTest, ShowsPictureFromFile) {
    Renderer::Start({.size = {640, 800}});
    Renderer::SavePicture(folder / "black.png");
    const PictureFile black(folder / "black.png");
    ASSERT_TRUE(black.GetSprite());
    EXPECT_EQ(black.GetSprite().Size(), (Vector2{640, 800})) << "the sprite has the size of the original picture";
    EXPECT_EQ(black.GetSprite()->Pixels(0).back(), 0xFF000000);
}

TEST_F(PictureFileTest, InvalidOrMissingFileHasNoSprite) {
    Files::Write(folder / "text.png", "not found");
    EXPECT_FALSE(PictureFile(folder / "text.png").GetSprite());
    EXPECT_FALSE(PictureFile(folder / "missing.png").GetSprite());
}
}
