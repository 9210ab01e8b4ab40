#include "runtime/drawing/Atlas.h"

#include "runtime/base/Content.h"
#include "runtime/base/Error.h"
#include "runtime/base/Run.h"
#include "runtime/drawing/AtlasFile.h"

#include <fstream>

namespace {
void Read(std::ifstream& file, const std::filesystem::path& path, void* into, std::size_t bytes) {
    if (!file.read(static_cast<char*>(into), static_cast<std::streamsize>(bytes)))
        throw std::runtime_error(path.string() + ": missing or cut short; build the target `content`");
}
}

namespace {
std::filesystem::path MadeFolder() {
    const auto index = Content::Find("art/atlas.index");
    if (!index) throw GameError("no content folder has art/atlas.index; build the target `content`");
    return index->parent_path();
}

struct Holder {
    Atlas atlas{MadeFolder()};
};
PerRun<Holder> current;
}

Atlas& Atlas::Current() { return current->atlas; }

const AtlasArea& AtlasSprite::AreaFor(float widthOnScreen) const {
    std::size_t best = 0;
    while (best + 1 < areas.size() && areas[best + 1].width >= widthOnScreen) ++best;
    return areas[best];
}

Atlas::Atlas(const std::filesystem::path& folder) : folder(folder) {
    const auto path = folder / "atlas.index";
    std::ifstream file(path, std::ios::binary);
    AtlasHead head;
    Read(file, path, &head, sizeof head);
    if (head.mark != AtlasHead().mark) throw std::runtime_error(path.string() + ": not an atlas of this game");

    width = static_cast<int>(head.width);
    height = static_cast<int>(head.height);
    freeFrom = static_cast<int>(head.freeFrom);
    sprites.resize(head.sprites);
    keys.resize(head.keyBytes);
    Read(file, path, sprites.data(), sprites.size() * sizeof(AtlasSprite));
    Read(file, path, keys.data(), keys.size());

    byKey.reserve(sprites.size());
    std::size_t start = 0;
    for (const AtlasSprite& sprite : sprites) {
        const std::size_t end = keys.find('\0', start);
        if (end == std::string::npos) throw std::runtime_error(path.string() + ": lacks keys");
        names.push_back(std::string_view(keys).substr(start, end - start));
        byKey.emplace(names.back(), &sprite);
        start = end + 1;
    }
}

const AtlasSprite* Atlas::Find(std::string_view key) const {
    const auto found = byKey.find(key);
    return found == byKey.end() ? nullptr : found->second;
}

std::string_view Atlas::KeyOf(const AtlasSprite& sprite) const {
    const std::ptrdiff_t index = &sprite - sprites.data();
    return index >= 0 && index < std::ptrdiff_t(names.size()) ? names[std::size_t(index)] : std::string_view();
}

std::vector<std::uint32_t> Atlas::ReadArea(const AtlasArea& area) const {
    const auto path = folder / "atlas.pixels";
    std::ifstream file(path, std::ios::binary);
    std::vector<std::uint32_t> pixels(std::size_t(area.width) * area.height);
    for (std::size_t row = 0; row < area.height; ++row) {
        file.seekg(std::streamoff(((area.y + row) * std::size_t(width) + area.x) * 4));
        Read(file, path, &pixels[row * area.width], std::size_t(area.width) * 4);
    }
    return pixels;
}

std::vector<std::byte> Atlas::ReadRows(int from, int to) const {
    const auto path = folder / "atlas.pixels";
    std::ifstream file(path, std::ios::binary);
    const std::size_t row = std::size_t(width) * 4;
    std::vector<std::byte> pixels(row * std::size_t(to - from));
    file.seekg(std::streamoff(row * std::size_t(from)));
    Read(file, path, pixels.data(), pixels.size());
    return pixels;
}
