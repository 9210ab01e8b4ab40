#include "runtime/drawing/Atlas.h"

#include "runtime/base/Content.h"
#include "runtime/base/Error.h"
#include "runtime/base/Log.h"
#include "runtime/base/Run.h"
#include "runtime/drawing/AtlasFile.h"

#include <fstream>

namespace {
struct Holder {
    Holder() {
        atlas.AddNewPages();
        if (!atlas.Find("white")) throw GameError("no content folder contains the atlas pages; build the target `content`");
    }
    Atlas atlas;
};
PerRun<Holder> current;

bool ReadBytes(std::ifstream& file, void* into, std::size_t bytes) {
    return bool(file.read(static_cast<char*>(into), static_cast<std::streamsize>(bytes)));
}

bool LiesWithin(const PageSprite& sprite, std::size_t pixels) {
    for (std::size_t level = 0; level < sprite.firstPixels.size(); ++level) {
        const auto [width, height] = sprite.shape.levels[level];
        if (width < 1 || height < 1 || sprite.firstPixels[level] + std::size_t(width) * std::size_t(height) > pixels) return false;
    }
    return true;
}

// If the file is gone, this is logged and the sprite is transparent.
std::vector<std::uint32_t> ReadPixels(const std::filesystem::path& path, std::size_t firstByte, Vector2Int size) {
    std::vector<std::uint32_t> pixels(std::size_t(size.x) * std::size_t(size.y));
    std::ifstream file(path, std::ios::binary);
    file.seekg(std::streamoff(firstByte));
    if (!ReadBytes(file, pixels.data(), pixels.size() * sizeof pixels[0])) LogError("[Atlas] " + path.string() + " cannot be read");
    return pixels;
}
}

std::size_t SpriteShape::LevelFor(float widthOnScreen) const {
    std::size_t best = 0;
    while (best + 1 < levels.size() && float(levels[best + 1].x) >= widthOnScreen) ++best;
    return best;
}

Atlas& Atlas::Instance() { return current->atlas; }

void Atlas::AddNewPages() {
    for (const std::string& path : Content::List("art", ".page")) {
        if (pages.contains(path)) continue;
        AddPage(*Content::Find(path));
        pages.insert(path);
    }
}

void Atlas::AddPage(const std::filesystem::path& path) {
    const GameError damaged(path.string() + ": missing, truncated or not an atlas page");
    std::ifstream file(path, std::ios::binary);
    PageHead head;
    if (!ReadBytes(file, &head, sizeof head) || head.mark != PageHead().mark) throw damaged;
    const std::size_t pixelsAt = sizeof head + head.sprites * sizeof(PageSprite) + head.keyBytes;
    if (std::filesystem::file_size(path) != pixelsAt + head.pixels * sizeof(std::uint32_t)) throw damaged;

    std::vector<PageSprite> sprites(head.sprites);
    std::string names(head.keyBytes, '\0');
    if (!ReadBytes(file, sprites.data(), sprites.size() * sizeof(PageSprite)) || !ReadBytes(file, names.data(), names.size()))
        throw damaged;
    if (std::size_t(std::ranges::count(names, '\0')) != sprites.size()) throw damaged;
    if (!std::ranges::all_of(sprites, [&](const PageSprite& sprite) { return LiesWithin(sprite, head.pixels); })) throw damaged;

    const auto page = std::make_shared<const std::filesystem::path>(path);
    const char* name = names.c_str();
    for (const PageSprite& sprite : sprites) {
        const auto read = [page, pixelsAt, sprite](std::size_t level) {
            return ReadPixels(*page, pixelsAt + sprite.firstPixels[level] * sizeof(std::uint32_t), sprite.shape.levels[level]);
        };
        const Entry& entry = entries.emplace_back(name, AtlasSprite(sprite.shape, read));
        byKey.emplace(entry.key, &entry.sprite);
        keys.emplace(&entry.sprite, entry.key);
        name += entry.key.size() + 1;
    }
}

const AtlasSprite* Atlas::Find(std::string_view key) const {
    const auto found = byKey.find(key);
    return found == byKey.end() ? nullptr : found->second;
}

std::string_view Atlas::KeyOf(const AtlasSprite& sprite) const {
    const auto found = keys.find(&sprite);
    return found == keys.end() ? std::string_view() : found->second;
}
