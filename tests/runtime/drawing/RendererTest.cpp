#include "runtime/drawing/Renderer.h"

#include <png.h>

#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Screen.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Scene.h"
#include "tests/support/RunTest.h"

// What the graphics driver keeps to the end is no leak of ours.
extern "C" const char* __lsan_default_suppressions() { return "leak:libgallium"; }

namespace {
struct Picture {
    explicit Picture(const std::filesystem::path& file) {
        png_image image{};
        image.version = PNG_IMAGE_VERSION;
        if (!png_image_begin_read_from_file(&image, file.c_str())) return;
        image.format = PNG_FORMAT_RGB;
        size = {int(image.width), int(image.height)};
        pixels.resize(PNG_IMAGE_SIZE(image));
        png_image_finish_read(&image, nullptr, pixels.data(), 0, nullptr);
    }
    std::array<int, 3> At(int x, int y) const {
        const std::uint8_t* pixel = &pixels[std::size_t(y * size.x + x) * 3];
        return {pixel[0], pixel[1], pixel[2]};
    }
    Vector2Int size;
    std::vector<std::uint8_t> pixels;
};

struct RendererTest : RunTest {};

TEST_F(RendererTest, PicturesShowTheSceneInAnySizeWithoutAWindow) {
    Renderer::Start({});
    Scene& island = Scenes::Make("island");
    island.NewObject("Camera").Add<Camera>();
    SpriteRenderer& box = island.NewObject("box").Add<SpriteRenderer>();
    box.SetSprite("white");
    box.SetColor({1, 0, 0, 1});
    box.Object().SetLocalScale(20);
    for (const Vector2Int size : {Vector2Int{1280, 720}, Vector2Int{2400, 1080}}) {
        Screen::SetSize(size);
        Renderer::SavePicture(folder / "picture.png");
        const Picture picture(folder / "picture.png");
        ASSERT_EQ(picture.size, size);
        EXPECT_EQ(picture.At(size.x / 2, size.y / 2), (std::array{255, 0, 0}));
        EXPECT_EQ(picture.At(5, 5), (std::array{0, 0, 0}));
    }
}
}
