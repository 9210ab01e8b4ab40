#include "runtime/drawing/Renderer.h"

#include <png.h>

#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Screen.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/drawing/Tilemap.h"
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

TEST_F(RendererTest, GroundThatWasKeptLooksAsIfItWerePaintedAnew) {
    Renderer::Start({});
    Scene& island = Scenes::Make("island");
    Camera& camera = island.NewObject("Camera").Add<Camera>();
    std::vector<Tilemap*> layers;
    for (const char* name : {"beach", "ground", "trails"}) {
        layers.push_back(&island.NewObject(name).Add<Tilemap>());
        layers.back()->Add(Tilemap::MapNamed("island_1")->GetLayer(name));
        layers.back()->SetOrder(int(layers.size()));
    }
    const Vector2 home = CellToWorld(Vector2Int{-4, -30});
    const auto look = [&](Vector2 by) { camera.Object().SetPosition(Vector3(home + by)); };
    const auto take = [&] {
        Renderer::SavePicture(folder / "picture.png");
        return Picture(folder / "picture.png");
    };
    struct Case {
        const char* what;
        std::function<void()> change;
    };
    for (const auto& [what, change] : {
             Case{"at rest", [&] { look({}); }},
             Case{"moved a little", [&] { look({0.317f, -0.123f}); }},
             Case{"moved back", [&] { look({-0.731f, 0.519f}); }},
             Case{"a new pond", [&] { layers[2]->Set({-4, -30}, Tile::Named("home_pond")); }},
             Case{"dusk", [&] { layers[0]->SetColor({0.5f, 0.5f, 1, 1}); }},
             Case{"the tide", [&] { layers[0]->Object().SetPosition({0.5f, 0}); }},
             Case{"the flood", [&] { layers[0]->SetEnabled(false); }},
             Case{"closer", [&] { camera.SetOrthographicSize(2.9f); }},
             Case{"far away", [&] { look({9, 3}); }},
             Case{"another window", [] { Screen::SetSize({999, 555}); }},
         }) {
        take();  // what is there to be kept
        change();
        const Picture kept = take();
        const Vector2Int size = Screen::Size();
        Screen::SetSize({size.x + 2, size.y});  // while the window changes, nothing is kept
        take();
        Screen::SetSize(size);
        const Picture anew = take();
        ASSERT_EQ(kept.size, anew.size);
        int worst = 0;
        for (std::size_t i = 0; i < anew.pixels.size(); ++i) worst = std::max(worst, std::abs(anew.pixels[i] - kept.pixels[i]));
        EXPECT_LE(worst, 6) << what;
    }
}
}
