// For editing islands: tries changes on the loaded island, and tidies up its scenery. It does not change the file of the map. The component
// is on the object "Scenery" of every island, and is used from a script:
//
//     call Island/Scenery From decoration
//     call Island/Scenery Swap home_daisies_a,home_bluebells_a
//     call Island/Scenery ReplaceTiles
//     picture bluebells.png
//
//     call Island/Scenery From decoration        moves the layer's tiles onto another one
//     call Island/Scenery Onto road
//     call Island/Scenery OverrideTileMap
#pragma once

#include "runtime/drawing/Tilemap.h"

class SpriteReplaceUtil : public Component {
public:
    // These set the two layers by name, and add a row to the table of tiles, as "source,target".
    void From(std::string layer) { sourceTileMap = LayerNamed(layer); }
    void Onto(std::string layer) { targetTileMap = LayerNamed(layer); }
    void Swap(std::string row);

    // Replaces tiles by the table, in one pass. Throws if a source is listed twice, and then changes nothing.
    void ReplaceTiles();
    // Moves all tiles of the source onto the target.
    void OverrideTileMap();
    // Of several children with the same name, keeps the last and moves the others to a new object "Duplicates".
    void RemoveDuplicate();
    // Moves all objects below this one that have no picture to a new object "Null Sprite".
    void CheckNull();

private:
    struct TileReplace {
        std::string source, target;
        FIELDS(TileReplace, source, target)
    };

    static Handle<Tilemap> LayerNamed(const std::string& name);

    std::vector<TileReplace> tiles;
    Handle<Tilemap> sourceTileMap, targetTileMap;
    DESCRIBE(SpriteReplaceUtil, Component, tiles, sourceTileMap, targetTileMap, From, Onto, Swap, ReplaceTiles, OverrideTileMap,
             RemoveDuplicate, CheckNull)
};
