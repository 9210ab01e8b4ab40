// For whoever edits islands: tries changes on the island that is loaded, and sorts out its scenery. It stands on each
// island's "Scenery" and is started from a script; the map's file stays as it is:
//
//     call Island/Scenery From ground            call Island/Scenery From road
//     call Island/Scenery Swap grass,sand        call Island/Scenery Onto ground
//     call Island/Scenery ReplaceTiles           call Island/Scenery OverrideTileMap
//     picture sandy.png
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
