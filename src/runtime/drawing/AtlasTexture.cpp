#include "runtime/drawing/AtlasTexture.h"

#include "runtime/drawing/AtlasFile.h"
#include "runtime/scene/Scene.h"

namespace {
constexpr int columnWidth = 8;
}

AtlasTexture::AtlasTexture() : filled(AtlasSize / columnWidth) {
    sceneChanges = Scenes::onUnloaded->Listen([this](const std::string&) { isDue = true; });
}

const AtlasArea& AtlasTexture::AreaOf(const AtlasSprite& sprite, float widthOnScreen) {
    const std::size_t level = sprite.LevelFor(widthOnScreen);
    AtlasSprite::Place& place = sprite.places[level];
    if (place.generation != generation) place = {Put(sprite.levels[level], sprite.Pixels(level)), generation};
    return place.area;
}

AtlasArea AtlasTexture::Put(Vector2Int size, std::span<const std::uint32_t> pixels) {
    if (size.x < 1 || size.y < 1) return {};
    const std::optional<AtlasArea> area = FindPlace(size.x + 2, size.y + 2);
    if (!area) {
        isDue = true;
        return {};
    }
    const AtlasArea inner{std::uint16_t(area->x + 1), std::uint16_t(area->y + 1), std::uint16_t(size.x), std::uint16_t(size.y)};
    Write(inner, pixels);
    return inner;
}

void AtlasTexture::Renew(const AtlasSprite& sprite) {
    for (std::size_t level = 0; level < sprite.places.size(); ++level)
        if (const AtlasSprite::Place& place = sprite.places[level]; place.generation == generation && place.area.width)
            Write(place.area, sprite.Pixels(level));
}

void AtlasTexture::Write(const AtlasArea& area, std::span<const std::uint32_t> pixels) {
    const AtlasArea withEdge{std::uint16_t(area.x - 1), std::uint16_t(area.y - 1), std::uint16_t(area.width + 2),
                             std::uint16_t(area.height + 2)};
    std::vector<std::uint32_t>& patch = fresh.emplace_back(withEdge).pixels;
    patch.reserve(std::size_t(withEdge.width) * withEdge.height);
    for (int y = -1; y <= area.height; ++y) {
        const auto row = pixels.subspan(std::size_t(std::clamp(y, 0, area.height - 1) * area.width), area.width);
        patch.push_back(row.front());
        patch.insert(patch.end(), row.begin(), row.end());
        patch.push_back(row.back());
    }
}

// Finds the place with the smallest top row (skyline packing).
std::optional<AtlasArea> AtlasTexture::FindPlace(int width, int height) {
    const int columns = (width + columnWidth - 1) / columnWidth;
    auto place = filled.end();
    int top = AtlasSize - height + 1;
    for (auto start = filled.begin(); filled.end() - start >= columns; ++start) {
        const auto highest = std::max_element(start, start + columns);
        if (*highest < top) top = *highest, place = start;
        start = highest;  // no place that includes this column is better
    }
    if (place == filled.end()) return {};
    std::fill_n(place, columns, top + height);
    const auto left = std::uint16_t((place - filled.begin()) * columnWidth);
    return AtlasArea{left, std::uint16_t(top), std::uint16_t(width), std::uint16_t(height)};
}

bool AtlasTexture::MakeRoom() {
    if (!std::exchange(isDue, false)) return false;
    std::ranges::fill(filled, 0);
    fresh.clear();
    ++generation;
    onCleared();
    return true;
}
