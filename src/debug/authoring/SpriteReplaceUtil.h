// For whoever edits islands: tries changes on the island that is loaded, and sorts out its scenery. It stands on each
// island's "Scenery" and is started from a script; the map's file stays as it is:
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
    // These fill the fields: layers by their names, and a row of the table as "source,target".
    void From(std::string layer) { sourceTileMap = LayerNamed(layer); }
    void Onto(std::string layer) { targetTileMap = LayerNamed(layer); }
    void Swap(std::string row);

    // By the table, in one pass. A source that is listed twice throws and changes nothing.
    void ReplaceTiles();
    // Moves all tiles of the source onto the target.
    void OverrideTileMap();
    // Of its children of one name the last stays; the others go to a new object "Duplicates".
    void RemoveDuplicate();
    // What is below it and has no picture goes to a new object "Null Sprite".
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
