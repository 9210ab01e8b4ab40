// A map that was drawn in the Tiled editor: the tiles of each layer, and the objects on it. docs/content.md explains
// how rows and columns become cells.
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
        std::vector<std::pair<Vector2Int, const Tile*>> tiles;  // only cells with a tile
    };
    struct Object {
        int id = 0;    // as shown in the editor
        int line = 0;  // in the file
        std::string name, type;
        Vector2 position;       // of points, in cell coordinates
        Vector2Int cell, size;  // the lowest cell that it covers, and the number of cells
        Properties properties;
    };

    // Throws a ContentError with file and line.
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
    std::shared_ptr<const std::map<int, Tile>> tiles;  // by their number in the map
};

// Returns an empty text if there is no property of that name.
std::string PropertyOf(const TiledMap::Properties& properties, std::string_view name);
