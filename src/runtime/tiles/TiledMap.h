// A map as drawn in the Tiled editor: which tile lies on each cell of each layer, and what stands where.
// How rows and columns become cells is told in docs/content.md.
#pragma once

#include "runtime/base/Math.h"

class TiledMap {
public:
    using Properties = std::map<std::string, std::string, std::less<>>;

    struct Tile {
        std::string name;
        Properties properties;
    };
    struct Layer {
        std::string name;
        std::vector<std::pair<Vector2Int, const Tile*>> tiles;  // only the cells that have one
    };
    struct Object {
        int id = 0;    // as the editor shows it
        int line = 0;  // in the file
        std::string name, type;
        Vector2 position;       // of a point, in cells
        Vector2Int cell, size;  // the lowest cell that it covers, and how many
        Properties properties;
    };

    // Throws a ContentError that names file and line.
    explicit TiledMap(const std::filesystem::path& file);

    const Layer& GetLayer(std::string_view name) const;
    const std::vector<Layer>& Layers() const { return layers; }
    const std::vector<Object>& Objects() const { return objects; }
    int GetInt(std::string_view property) const;
    const Properties& GetProperties() const { return properties; }
    const std::string& File() const { return file; }

private:
    std::string file;
    Properties properties;
    std::vector<Layer> layers;
    std::vector<Object> objects;
    std::shared_ptr<const std::map<int, Tile>> tiles;  // by number in the map
};

// Empty where there is none of that name.
std::string PropertyOf(const TiledMap::Properties& properties, std::string_view name);
