#include "runtime/drawing/GroundCache.h"

#include "runtime/base/Clock.h"
#include "runtime/drawing/AtlasTexture.h"

namespace {
// Estimates how many pixels of an area are covered by the triangle that begins at this index.
float AreaWithin(const SDL_Rect& area, const DrawList& list, std::size_t index) {
    const auto corner = [&](std::size_t which) -> const DrawList::Vertex& {
        return list.Vertices()[std::size_t(list.Indices()[index + which])];
    };
    const auto [left, right] = std::minmax({corner(0).x, corner(1).x, corner(2).x});
    const auto [top, bottom] = std::minmax({corner(0).y, corner(1).y, corner(2).y});
    const float width = std::min(right, float(area.x + area.w)) - std::max(left, float(area.x));
    const float height = std::min(bottom, float(area.y + area.h)) - std::max(top, float(area.y));
    return std::max(width, 0.0f) * std::max(height, 0.0f) / 2;
}
}

// The images lack sprites that found no room in the atlas, so they are dropped when it is emptied.
GroundCache::GroundCache() : forgetting(AtlasTexture::Instance().onCleared.Listen([this] { Forget(); })) {}

void GroundCache::Forget() {
    pictures.clear();
    spare.reset();
    isRefused = false;
}

void GroundCache::PaintFirstCall(SDL_Renderer* renderer, const DrawList& list, const Paint& paint) {
    // Graphics drivers may lose these textures, without reporting it, while the machine sleeps or shows another user's screen.
    // So they are dropped after a pause, unless all frames take that long: without them, frames would take even longer.
    constexpr double longestPause = 1;
    const double now = Clock::SteadySeconds(), pause = now - std::exchange(paintedAt, now);
    if (pause > std::max(longestPause, 2 * std::exchange(lastPause, pause))) Forget();

    const std::span<const int> all(list.Indices().data(), list.Calls().front().indexCount);
    std::size_t done = 0, shown = 0;
    for (const Layers layers : FindStillLayers(list)) {
        if (isRefused) break;
        const std::size_t begin = layers.front().begin, end = layers.back().end;
        if (shown == pictures.size()) pictures.emplace_back();
        Picture& picture = pictures[shown];
        if (!picture.Shows(layers) && !IsWorthIt(layers, list)) continue;
        if (!picture.texture) picture.texture = NewTexture(renderer);
        if (!spare) spare = NewTexture(renderer);
        isRefused = !picture.texture || !spare;
        if (isRefused) break;
        paint(all.subspan(done, begin - done));
        Renew(picture, layers, renderer, list, paint);
        Copy(renderer, picture.texture, {});
        done = end;
        ++shown;
    }
    paint(all.subspan(done));
}

// Returns the layers that do not change, grouped where they lie directly on top of each other.
std::vector<GroundCache::Layers> GroundCache::FindStillLayers(const DrawList& list) {
    std::vector<Layers> still;
    for (const DrawList::GroundLayer& layer : list.Ground()) {
        if (IsChanging(layer)) continue;
        const DrawList::GroundLayer* below = still.empty() ? nullptr : &still.back().back();
        if (below && below->end == layer.begin && below->origin == layer.origin)
            still.back() = {still.back().data(), still.back().size() + 1};
        else still.emplace_back(&layer, 1);
    }
    before = list.Ground();
    // While the window is resized, no new textures are created at every step.
    if (std::exchange(size, list.Pixels()) != size) Forget(), still.clear();
    return still;
}

bool GroundCache::IsChanging(const DrawList::GroundLayer& layer) const {
    return std::ranges::any_of(before, [&](const auto& old) { return old.look.tiles == layer.look.tiles && old.look != layer.look; });
}

// An image costs as much as painting the whole screen once.
bool GroundCache::IsWorthIt(Layers layers, const DrawList& list) const {
    float painted = 0;
    for (std::size_t i = layers.front().begin; i < layers.back().end; i += 3) painted += AreaWithin({0, 0, size.x, size.y}, list, i);
    return painted > 2 * float(size.x) * float(size.y);
}

bool GroundCache::Picture::Shows(Layers others) const {
    return std::ranges::equal(layers, others, {}, &DrawList::GroundLayer::look, &DrawList::GroundLayer::look);
}

void GroundCache::Renew(Picture& picture, Layers layers, SDL_Renderer* renderer, const DrawList& list, const Paint& paint) {
    Vector2Int moved = size;  // by default, nothing of the old image can be reused
    if (picture.Shows(layers)) {
        const Vector2 way = layers.front().origin - picture.layers.front().origin;
        const Vector2 whole{std::round(way.x), std::round(way.y)};
        constexpr float tolerance = 0.02f;
        const bool isWhole = (way - whole).Length() < tolerance;  // otherwise the image would be blurred
        if (isWhole && std::abs(whole.x) < float(size.x) && std::abs(whole.y) < float(size.y)) moved = {int(whole.x), -int(whole.y)};
    }
    if (moved == Vector2Int()) return;
    picture.layers.assign(layers.begin(), layers.end());

    SDL_Texture* const target = SDL_GetRenderTarget(renderer);
    std::swap(picture.texture, spare);
    SDL_SetRenderTarget(renderer, picture.texture.get());
    SDL_RenderSetClipRect(renderer, nullptr);
    SDL_SetRenderDrawColor(renderer, 0, 0, 0, 0);
    SDL_RenderClear(renderer);
    Copy(renderer, spare, moved);
    const int width = std::abs(moved.x), height = std::abs(moved.y);
    const SDL_Rect beside{moved.x > 0 ? 0 : size.x - width, 0, width, size.y};
    const SDL_Rect above{std::max(moved.x, 0), moved.y > 0 ? 0 : size.y - height, size.x - width, height};
    for (const SDL_Rect& edge : {beside, above}) {
        if (SDL_RectEmpty(&edge)) continue;
        SDL_RenderSetClipRect(renderer, &edge);
        paint(Within(edge, layers, list));
    }
    SDL_SetRenderTarget(renderer, target);
}

void GroundCache::Copy(SDL_Renderer* renderer, const Texture& picture, Vector2Int to) const {
    const SDL_Rect from{0, 0, size.x, size.y}, place{to.x, to.y, size.x, size.y};
    SDL_RenderCopy(renderer, picture.get(), &from, &place);
}

const std::vector<int>& GroundCache::Within(const SDL_Rect& area, Layers layers, const DrawList& list) {
    indices.clear();
    for (std::size_t i = layers.front().begin; i < layers.back().end; i += 3)
        if (AreaWithin(area, list, i) > 0) indices.insert(indices.end(), &list.Indices()[i], &list.Indices()[i] + 3);
    return indices;
}

// SDL keeps a framebuffer for every size of render target that it has seen. Sizes are rounded up to 512 pixels, so
// resizing the window creates only a few.
GroundCache::Texture GroundCache::NewTexture(SDL_Renderer* renderer) const {
    constexpr int step = 512;
    const auto roomFor = [](int length) { return (length + step - 1) / step * step; };
    if (!SDL_RenderTargetSupported(renderer)) return {};
    Texture texture(SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_TARGET, roomFor(size.x), roomFor(size.y)));
    if (!texture) return {};
    SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeNearest);
    // Colours that were drawn on a transparent texture are already multiplied by their alpha.
    const SDL_BlendMode premultiplied =
        SDL_ComposeCustomBlendMode(SDL_BLENDFACTOR_ONE, SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD, SDL_BLENDFACTOR_ONE,
                                   SDL_BLENDFACTOR_ONE_MINUS_SRC_ALPHA, SDL_BLENDOPERATION_ADD);
    if (SDL_SetTextureBlendMode(texture.get(), premultiplied)) return {};
    return texture;
}
