// packart ART.json PICTURES PAGE: draws all sprites of an art map, and packs them into a page of the game's atlas.
// PAGE.d lists the SVG files used, so that the build knows when to draw the page again.
#include "Picture.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/AtlasFile.h"

#include <cstdio>
#include <fstream>

namespace {
// Collects the sprites of one page while they are drawn. The pixels of all sizes stand one after
// another in a single array, and each sprite records where its sizes begin.
struct Page {
    std::vector<PageSprite> sprites;  // one for each recipe
    std::vector<std::uint32_t> pixels;

    void Add(const Drawn& drawn) {
        PageSprite& sprite = sprites.emplace_back(drawn.sprite);
        for (std::size_t level = 0; level < drawn.sizes.size(); ++level) {
            const Surface& surface = drawn.sizes[level];
            if (std::max(Width(surface), Height(surface)) > AtlasSize / 2) throw GameError("is too large: reduce its size");
            sprite.shape.levels[level] = {Width(surface), Height(surface)};
            // The start is an index into `pixels`, not a byte offset, and must be taken before the
            // array grows. After sizes of 10x10 and 5x5 pixels, the next one starts at 125.
            sprite.firstPixels[level] = std::uint32_t(pixels.size());
            pixels.resize(pixels.size() + std::size_t(Width(surface) * Height(surface)));
            // The address is taken only after the resize, which may move the array. The rows are
            // packed without gaps, so the stride is the width.
            CopyWithEdgeColours(surface, &pixels[sprite.firstPixels[level]], std::size_t(Width(surface)));
        }
    }
};

// A recipe that fails adds a message to `map.errors` and the loop goes on, so that one run reports
// all bad sprites. After a failure, sprites may no longer line up with recipe indices, so the page
// may only be written if there are no errors.
Page DrawAll(ArtMap& map) {
    Page page;
    for (std::size_t recipe = 0; recipe < map.recipes.size(); ++recipe) try {
            page.Add(Draw(map.recipes[recipe]));
        } catch (const std::exception& error) {
            // Several entries can share a recipe; the message names the first. The search relies
            // on each recipe having an entry.
            const Entry& entry = *std::ranges::find(map.entries, recipe, &Entry::recipe);
            map.errors.push_back(entry.where + ": " + entry.key + ": " + error.what());
        }
    return page;
}

void Write(const std::filesystem::path& output, const ArtMap& map, const Page& page) {
    std::string sprites, keys;
    // Writes one record per entry, not per recipe: entries that share a recipe repeat its record,
    // which points to the same pixels. Keys follow in the same order, each ended by a zero byte,
    // so "ab" and "c" take 5 bytes.
    for (const Entry& entry : map.entries) {
        sprites.append(reinterpret_cast<const char*>(&page.sprites[entry.recipe]), sizeof(PageSprite));
        keys += entry.key + '\0';
    }
    const PageHead head{
        .sprites = std::uint32_t(map.entries.size()), .keyBytes = std::uint32_t(keys.size()), .pixels = std::uint32_t(page.pixels.size())};

    std::ofstream file(output, std::ios::binary);
    file.write(reinterpret_cast<const char*>(&head), sizeof head);
    file << sprites << keys;
    file.write(reinterpret_cast<const char*>(page.pixels.data()), std::streamsize(page.pixels.size() * sizeof page.pixels[0]));
    // Flushing brings out errors of buffered writes, and the stream also remembers an earlier
    // failure, such as a file that did not open.
    if (!file.flush()) throw GameError(output.string() + ": cannot be written");
}

void WriteSources(const std::filesystem::path& output, const std::filesystem::path& art, const ArtMap& map) {
    // Spaces separate the names in a dependency rule, so those within a path need a backslash.
    const auto escaped = [](const std::filesystem::path& path) { return ReplaceAll(std::filesystem::absolute(path), " ", "\\ "); };
    std::ofstream file(output.string() + ".d");
    file << escaped(output) << ": " << escaped(art);  // without any source, the build would draw the page every time
    for (const Recipe& recipe : map.recipes)
        for (const Layer& layer : recipe.layers)
            if (layer.file.extension() == ".svg") file << " " << escaped(layer.file);
    file << "\n";
}

int Pack(const std::filesystem::path& art, const std::filesystem::path& pictures, const std::filesystem::path& output) {
    const std::filesystem::path folder = art.parent_path();
    // For an art map in `art/bundles`, the folder passed on is `art`; otherwise it is the map's
    // own folder.
    ArtMap map(art, pictures, folder.filename() == "bundles" ? folder.parent_path() : folder);
    const Page page = DrawAll(map);
    for (const std::string& error : map.errors) std::fprintf(stderr, "%s\n", error.c_str());
    // Stops before any output is touched, and keeps `Write` from indexing an incomplete list of
    // sprites.
    if (!map.errors.empty()) return 1;

    // The limit is on the pixels of all sizes together. The percentage is rounded down, so a page
    // that is one pixel over reports 100 %.
    constexpr std::size_t most = std::size_t(AtlasSize) * AtlasSize;
    if (page.pixels.size() > most)
        throw GameError(art.string() + ": this page is full (" + std::to_string(page.pixels.size() * 100 / most) +
                        " %): split the file, or reduce the size of some sprites");
    std::filesystem::create_directories(output.parent_path());
    Write(output, map, page);
    WriteSources(output, art, map);
    return 0;
}
}

int main(int count, char** arguments) {
    if (count != 4) {
        std::fprintf(stderr, "usage: packart ART.json PICTURES PAGE\n");
        return 2;
    }
    try {
        return Pack(arguments[1], arguments[2], arguments[3]);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
