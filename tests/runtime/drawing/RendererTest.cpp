#include "runtime/drawing/Renderer.h"

#include <malloc.h>
#include <png.h>

#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Screen.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/drawing/Tilemap.h"
#include "runtime/drawing/Water.h"
#include "runtime/scene/Scene.h"
#include "tests/support/RunTest.h"

// The graphics driver never frees some of its memory. That is not reported as a leak.
extern "C" const char* __lsan_default_suppressions() { return "leak:libgallium"; }
extern "C" [[gnu::weak]] std::size_t __sanitizer_get_current_allocated_bytes();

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

// Includes the memory of the graphics driver.
std::size_t BytesInUse() {
    if (__sanitizer_get_current_allocated_bytes) return __sanitizer_get_current_allocated_bytes();
    return mallinfo2().uordblks + mallinfo2().hblkhd;
}

struct RendererTest : RunTest {
    Camera& camera = Scenes::Make("island").NewObject("Camera").Add<Camera>();
    std::vector<Tilemap*> layers;

    void LayGround() {
        for (const char* name : {"beach", "ground", "trails"}) {
            layers.push_back(&camera.Object().GetScene()->NewObject(name).Add<Tilemap>());
            layers.back()->Add(Tilemap::MapNamed("island_1")->GetLayer(name));
            layers.back()->SetOrder(int(layers.size()));
        }
        Look({});
    }
    // Moves the camera to the middle of the home island plus this offset.
    void Look(Vector2 by) { camera.Object().SetPosition(Vector3(CellToWorld(Vector2Int{-4, -30}) + by)); }
};

TEST_F(RendererTest, SavedPictureShowsSceneInAnySizeWithoutWindow) {
    Renderer::Start({});
    SpriteRenderer& box = camera.Object().GetScene()->NewObject("box").Add<SpriteRenderer>();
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

TEST_F(RendererTest, WaterFillsPictureAndHidesOnlyWhatIsBelow) {
    Renderer::Start({});
    Scene& island = *camera.Object().GetScene();
    island.NewObject("sea").Add<Water>().SetColor({0, 0, 1, 1});
    SpriteRenderer& box = island.NewObject("box").Add<SpriteRenderer>();
    box.SetSprite("white");
    box.SetColor({1, 0, 0, 1});
    box.Object().SetLocalScale(20);
    for (const auto& [order, middle] : {std::pair{1, std::array{255, 0, 0}}, std::pair{-1, std::array{0, 0, 255}}}) {
        box.SetOrder(order);
        Renderer::SavePicture(folder / "picture.png");
        const Picture picture(folder / "picture.png");
        EXPECT_EQ(picture.At(5, 5), (std::array{0, 0, 255}));
        EXPECT_EQ(picture.At(picture.size.x / 2, picture.size.y / 2), middle) << order;
    }
}

TEST_F(RendererTest, CachedGroundLooksLikeNewlyDrawnGround) {
    Renderer::Start({});
    LayGround();
    const auto take = [&] {
        Renderer::SavePicture(folder / "picture.png");
        return Picture(folder / "picture.png");
    };
    struct Case {
        const char* what;
        std::function<void()> change;
    };
    for (const auto& [what, change] : {
             Case{"at rest", [&] { Look({}); }},
             Case{"moved a little", [&] { Look({0.317f, -0.123f}); }},
             Case{"moved back", [&] { Look({-0.731f, 0.519f}); }},
             Case{"a new pond", [&] { layers[2]->Set({-4, -30}, Tile::Named("home_pond")); }},
             Case{"dusk", [&] { layers[0]->SetColor({0.5f, 0.5f, 1, 1}); }},
             Case{"the tide", [&] { layers[0]->Object().SetPosition({0.5f, 0}); }},
             Case{"the flood", [&] { layers[0]->SetEnabled(false); }},
             Case{"closer", [&] { camera.SetOrthographicSize(2.9f); }},
             Case{"far away", [&] { Look({9, 3}); }},
             Case{"another window", [] { Screen::SetSize({999, 555}); }},
         }) {
        take();  // fills the cache
        change();
        const Picture kept = take();
        const Vector2Int size = Screen::Size();
        Screen::SetSize({size.x + 2, size.y});  // changing the window size empties the cache
        take();
        Screen::SetSize(size);
        const Picture anew = take();
        ASSERT_EQ(kept.size, anew.size);
        int worst = 0;
        for (std::size_t i = 0; i < anew.pixels.size(); ++i) worst = std::max(worst, std::abs(anew.pixels[i] - kept.pixels[i]));
        EXPECT_LE(worst, 6) << what;
    }
}

TEST_F(RendererTest, ResizingWindowDoesNotIncreaseMemory) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    Renderer::Start({.window = true});
    LayGround();
    const auto paintAt = [](Vector2Int size) {
        Screen::SetSize(size);
        for (int frame = 0; frame < 3; ++frame) Renderer::DrawFrame();
    };
    paintAt({1000, 600});
    const std::size_t before = BytesInUse();
    for (int width = 1001; width <= 1020; ++width) paintAt({width, 600});
    constexpr std::size_t picture = 1000 * 600 * 4;
    EXPECT_LT(BytesInUse(), before + 5 * picture);
}
}
