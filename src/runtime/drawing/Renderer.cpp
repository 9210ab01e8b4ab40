#include "runtime/drawing/Renderer.h"

#include <SDL.h>
#include <SDL_opengles2.h>
#include <png.h>

#include "runtime/base/Device.h"
#include "runtime/base/Error.h"
#include "runtime/base/Frame.h"
#include "runtime/drawing/AtlasFile.h"
#include "runtime/drawing/AtlasTexture.h"
#include "runtime/drawing/GroundCache.h"
#include "runtime/drawing/Painter.h"
#include "runtime/drawing/Screen.h"
#include "runtime/drawing/Sprite.h"

namespace {
static_assert(sizeof(DrawList::Vertex) == sizeof(SDL_Vertex));

[[noreturn]] void Fail(const std::string& what) { throw GameError(what + ": " + SDL_GetError()); }

struct RendererState {
    RendererOptions options;
    SDL_Window* window = nullptr;
    SDL_Renderer* renderer = nullptr;
    SDL_Texture* atlas = nullptr;
    SDL_Texture* captureTarget = nullptr;  // render target for PNG files, so that they are the same with and without a window
    Vector2Int captureSize;
    DrawList list;
    GroundCache ground;
    bool isAtDisplayRate = false;
    double shownAt = 0;
    Subscription resizing, pausing;

    ~RendererState() {
        ground.Forget();
        if (captureTarget) SDL_DestroyTexture(captureTarget);
        if (atlas) SDL_DestroyTexture(atlas);
        if (renderer) SDL_DestroyRenderer(renderer);
        if (window) SDL_DestroyWindow(window);
    }

    void Open();
    void ShowIcon() const;
    void DescribeScreen() const;
    void MakeTexture();
    void UploadNewPixels();
    void BindCaptureTarget();
    void Paint();
    void WaitForNextFrame();
};
PerRun<RendererState> output;

// Includes the title bar, whose height is unknown until the window is open.
bool HasRoomFor(Vector2Int size) {
    constexpr int titleBar = 40;
    SDL_Rect room{};
    return SDL_GetDisplayUsableBounds(0, &room) || (room.w >= size.x && room.h >= size.y + titleBar);
}
}

void RendererState::Open() {
    if (renderer) return;
    // Without a window, the same drawing code runs on the CPU.
    if (!options.window) SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");            // the click that activates the window also counts in the game
    SDL_SetHint(SDL_HINT_APP_NAME, options.title.c_str());          // the name of the program that keeps the screen awake
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");  // the other windows keep their shadows
    if (SDL_InitSubSystem(SDL_INIT_VIDEO)) Fail("cannot initialize the display");
    // Without a display, SDL falls back on a driver that shows nothing.
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    if (options.window && (driver == "offscreen" || driver == "dummy") && !std::getenv("SDL_VIDEODRIVER"))
        throw GameError("there is no display for the window; --headless runs without one");
    const Vector2Int size = Screen::Size();
    Uint32 flags = SDL_WINDOW_OPENGL | (options.window ? SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI : SDL_WINDOW_HIDDEN);
    if (options.window && !HasRoomFor(size)) flags |= SDL_WINDOW_MAXIMIZED;
    window = SDL_CreateWindow(options.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y, flags);
    if (!window) Fail("cannot open the window");
    if (options.window) ShowIcon();
    SDL_GL_LoadLibrary(nullptr);  // loaded twice, so that the driver is not unloaded between two runs, which it does not support
    renderer = SDL_CreateRenderer(window, -1, options.window ? SDL_RENDERER_PRESENTVSYNC : 0);
    if (!renderer) Fail("cannot create the renderer");
    DescribeScreen();
    MakeTexture();
}

void RendererState::ShowIcon() const {
    const Sprite icon = Sprite::Find(options.icon);
    if (!icon) return;
    std::vector<std::uint32_t> pixels = icon->Pixels(0);
    const Vector2Int size = icon->levels[0];
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), size.x, size.y, 32, size.x * int(sizeof pixels[0]), SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window, surface);
    SDL_FreeSurface(surface);
}

void RendererState::DescribeScreen() const {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(renderer, &info);
    Device::Screen& screen = Device::CurrentScreen();
    const auto nameOf = reinterpret_cast<decltype(&glGetString)>(SDL_GL_GetProcAddress("glGetString"));
    if (const GLubyte* name = nameOf ? nameOf(GL_RENDERER) : nullptr) screen.graphicsName = reinterpret_cast<const char*>(name);
    screen.graphicsType = info.name ? info.name : "";
    screen.width = Screen::Size().x;
    screen.height = Screen::Size().y;
    SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window), &screen.dotsPerInch, nullptr, nullptr);
}

void RendererState::MakeTexture() {
    atlas = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, AtlasSize, AtlasSize);
    if (!atlas) Fail("cannot create the atlas texture");
    SDL_SetTextureBlendMode(atlas, SDL_BLENDMODE_BLEND);
}

void RendererState::UploadNewPixels() {
    for (const AtlasTexture::Patch& patch : AtlasTexture::Instance().TakeNew()) {
        const SDL_Rect area{patch.area.x, patch.area.y, patch.area.width, patch.area.height};
        SDL_UpdateTexture(atlas, &area, patch.pixels.data(), area.w * int(sizeof patch.pixels[0]));
    }
}

void RendererState::BindCaptureTarget() {
    if (std::exchange(captureSize, Screen::Size()) != Screen::Size()) {
        if (captureTarget) SDL_DestroyTexture(captureTarget);
        captureTarget = SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_TARGET, captureSize.x, captureSize.y);
    }
    if (!captureTarget || SDL_SetRenderTarget(renderer, captureTarget)) Fail("cannot draw a picture of this size");
}

void RendererState::Paint() {
    Painter::Paint(list);
    UploadNewPixels();
    SDL_RenderSetClipRect(renderer, nullptr);
    const std::uint32_t first = list.FirstColor();
    SDL_SetRenderDrawColor(renderer, Uint8(first), Uint8(first >> 8), Uint8(first >> 16), 255);
    SDL_RenderClear(renderer);
    for (const DrawList::Call& call : list.Calls()) {
        const SDL_Rect clip{call.clip.left, call.clip.top, call.clip.right - call.clip.left, call.clip.bottom - call.clip.top};
        const auto paint = [&](std::span<const int> indices) {
            if (indices.empty()) return;
            const DrawList::Vertex* first = &list.Vertices()[call.firstVertex];
            constexpr int stride = sizeof(DrawList::Vertex);
            SDL_RenderGeometryRaw(renderer, atlas, &first->x, stride, reinterpret_cast<const SDL_Color*>(&first->color), stride, &first->u,
                                  stride, int(call.vertexCount), indices.data(), int(indices.size()), sizeof(int));
        };
        SDL_RenderSetClipRect(renderer, &clip);
        if (&call == &list.Calls().front()) ground.PaintFirstCall(renderer, list, paint);
        else paint({&list.Indices()[call.firstIndex], call.indexCount});
    }
}

// Until RunAtDisplayRate is called, a display with 120 Hz or more shows each frame several times.
void RendererState::WaitForNextFrame() {
    SDL_DisplayMode mode{};
    SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode);
    const double display = 1.0 / std::max(mode.refresh_rate, 60);
    const double interval = isAtDisplayRate ? display : std::floor(1.0 / 60 / display + 0.01) * display;
    const auto now = [] { return double(SDL_GetPerformanceCounter()) / double(SDL_GetPerformanceFrequency()); };
    const double tolerance = isAtDisplayRate ? 0 : 0.001;  // vertical sync waits for the rest
    const double left = shownAt + interval - tolerance - now();
    if (left > 0) SDL_Delay(Uint32(left * 1000 + 0.5));
    shownAt = now();
}

void Renderer::Start(const RendererOptions& options) {
    output->options = options;
    Screen::SetSize(options.size);
    if (!options.window) return;
    output->Open();
    output->resizing = Frame::On(Frame::Input).Listen([] {
        Vector2Int size;
        if (!SDL_GetRendererOutputSize(output->renderer, &size.x, &size.y) && size.x > 0 && size.y > 0) Screen::SetSize(size);
    });
    // The screen stays awake only while the game is visible.
    output->pausing = Frame::OnPause().Listen([](bool paused) { paused ? SDL_EnableScreenSaver() : SDL_DisableScreenSaver(); });
}

bool Renderer::HasWindow() { return output->options.window; }

void Renderer::DrawFrame() {
    if (!HasWindow()) return;
    SDL_SetRenderTarget(output->renderer, nullptr);
    output->Paint();
    SDL_RenderPresent(output->renderer);
    output->WaitForNextFrame();
}

void Renderer::RunAtDisplayRate() {
    if (HasWindow() && !std::exchange(output->isAtDisplayRate, true)) SDL_RenderSetVSync(output->renderer, 0);
}

void Renderer::SavePicture(const std::filesystem::path& file) {
    output->Open();
    output->BindCaptureTarget();
    output->Paint();
    const Vector2Int size = output->list.Pixels();
    std::vector<std::uint8_t> pixels(std::size_t(size.x) * std::size_t(size.y) * 3);
    SDL_RenderSetClipRect(output->renderer, nullptr);
    if (SDL_RenderReadPixels(output->renderer, nullptr, SDL_PIXELFORMAT_RGB24, pixels.data(), size.x * 3))
        Fail("cannot read the drawn picture");
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(size.x);
    image.height = png_uint_32(size.y);
    image.format = PNG_FORMAT_RGB;
    if (!png_image_write_to_file(&image, file.c_str(), 0, pixels.data(), 0, nullptr)) throw GameError(file.string() + ": " + image.message);
}
