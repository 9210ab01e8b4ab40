// packart ART PICTURES OUTPUT: draws every sprite that the art maps name and packs them into the game's atlas.
#include "Picture.h"
#include "runtime/drawing/AtlasFile.h"

#include <cstdio>
#include <fstream>
#include <numeric>
#include <thread>

namespace {
constexpr int AtlasSize = 4096;
constexpr int ForLetters = 1024;  // rows that stay free
constexpr int Gap = 1;            // around every picture; repeats its edge, so that smoothing finds no neighbour

// Draws all recipes, several at a time. The error of a recipe is kept in its place.
std::vector<Drawn> DrawAll(const std::vector<Recipe>& recipes, std::vector<std::string>& errors) {
    std::vector<Drawn> drawn(recipes.size());
    std::atomic<std::size_t> next = 0;
    std::vector<std::jthread> painters(std::min(4u, std::max(1u, std::thread::hardware_concurrency())));
    for (std::jthread& painter : painters)
        painter = std::jthread([&] {
            for (std::size_t i; (i = next++) < recipes.size();) try {
                    drawn[i] = Draw(recipes[i]);
                } catch (const std::exception& error) {
                    errors[i] = error.what();
                }
        });
    return drawn;
}

// Lets one picture after the other, highest first, sink to where it lies deepest on those before it. Returns how many
// of the atlas's pixel rows they take.
int Place(std::vector<Drawn>& drawn) {
    struct Picture {
        const Surface* surface;
        AtlasArea* area;
    };
    std::vector<Picture> pictures;
    for (Drawn& each : drawn)
        for (std::size_t i = 0; i < each.sizes.size(); ++i) pictures.push_back({&each.sizes[i], &each.sprite.areas[i]});
    std::sort(pictures.begin(), pictures.end(), [](const Picture& a, const Picture& b) { return Height(*a.surface) > Height(*b.surface); });

    constexpr int ColumnWidth = 4;
    std::vector<int> filled(AtlasSize / ColumnWidth);
    for (const auto& [surface, area] : pictures) {
        const int columns = (Width(*surface) + 2 * Gap + ColumnWidth - 1) / ColumnWidth;
        if (columns > int(filled.size())) throw GameError("a picture is wider than the atlas");
        auto place = filled.begin();
        int top = std::numeric_limits<int>::max();
        for (auto start = filled.begin(); filled.end() - start >= columns; ++start)
            if (const int reached = *std::max_element(start, start + columns); reached < top) top = reached, place = start;
        std::fill_n(place, columns, top + Height(*surface) + 2 * Gap);
        *area = {std::uint16_t((place - filled.begin()) * ColumnWidth + Gap), std::uint16_t(std::min(top, 65000) + Gap),
                 std::uint16_t(Width(*surface)), std::uint16_t(Height(*surface))};
    }
    return *std::max_element(filled.begin(), filled.end());
}

void RepeatEdges(std::vector<std::uint32_t>& pixels, const AtlasArea& area) {
    const std::size_t left = area.x, right = left + area.width - 1u, top = area.y, bottom = top + area.height - 1u;
    for (std::size_t y = top; y <= bottom; ++y) {
        pixels[y * AtlasSize + left - 1] = pixels[y * AtlasSize + left];
        pixels[y * AtlasSize + right + 1] = pixels[y * AtlasSize + right];
    }
    const auto copyRow = [&](std::size_t from, std::size_t to) {
        std::copy_n(&pixels[from * AtlasSize + left - 1], area.width + 2, &pixels[to * AtlasSize + left - 1]);
    };
    copyRow(top, top - 1);
    copyRow(bottom, bottom + 1);
}

void Write(const std::filesystem::path& output, const ArtMap& map, const std::vector<Drawn>& drawn, int rows) {
    std::vector<std::uint32_t> pixels(std::size_t(AtlasSize) * std::size_t(rows));
    for (const Drawn& each : drawn)
        for (std::size_t i = 0; i < each.sizes.size(); ++i) {
            const AtlasArea& area = each.sprite.areas[i];
            CopyBled(each.sizes[i], &pixels[std::size_t(area.y) * AtlasSize + area.x], AtlasSize);
            RepeatEdges(pixels, area);
        }

    AtlasHead head;
    head.width = head.height = AtlasSize;
    head.freeFrom = std::uint32_t(rows);
    head.sprites = std::uint32_t(map.entries.size());
    std::string sprites, keys;
    for (const Entry& entry : map.entries) {
        sprites.append(reinterpret_cast<const char*>(&drawn[entry.recipe].sprite), sizeof(AtlasSprite));
        keys += entry.key + '\0';
    }
    head.keyBytes = std::uint32_t(keys.size());

    std::filesystem::create_directories(output);
    std::ofstream pixelFile(output / "atlas.pixels", std::ios::binary);
    pixelFile.write(reinterpret_cast<const char*>(pixels.data()), std::streamsize(pixels.size() * sizeof pixels[0]));
    std::ofstream index(output / "atlas.index", std::ios::binary);
    index.write(reinterpret_cast<const char*>(&head), sizeof head);
    index << sprites << keys;
    if (!pixelFile.flush() || !index.flush()) throw GameError(output.string() + ": cannot be written");
}

int Pack(const std::filesystem::path& art, const std::filesystem::path& pictures, const std::filesystem::path& output) {
    ArtMap map(art, pictures);
    std::vector<std::string> failed(map.recipes.size());
    std::vector<Drawn> drawn = DrawAll(map.recipes, failed);
    for (const Entry& entry : map.entries)
        if (!failed[entry.recipe].empty()) map.errors.push_back(entry.where + ": " + entry.key + ": " + failed[entry.recipe]);
    for (const std::string& error : map.errors) std::fprintf(stderr, "%s\n", error.c_str());
    if (!map.errors.empty()) return 1;

    const int rows = Place(drawn);
    if (rows > AtlasSize - ForLetters)
        throw GameError(art.string() + ": the pictures need " + std::to_string(rows) + " rows of the atlas, and " +
                        std::to_string(AtlasSize - ForLetters) + " are there: show some of them smaller");
    Write(output, map, drawn, rows);
    return 0;
}
}

int main(int count, char** arguments) {
    if (count != 4) {
        std::fprintf(stderr, "usage: packart ART PICTURES OUTPUT\n");
        return 2;
    }
    try {
        return Pack(arguments[1], arguments[2], arguments[3]);
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
