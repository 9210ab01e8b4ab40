/*
 * Edits the tiles and scenery of the loaded island. From, Onto and Swap prepare the layers and the
 * table that ReplaceTiles and OverrideTileMap use, so they must be called first. The two clean-up
 * methods need no preparation.
 */
#include "debug/authoring/SpriteReplaceUtil.h"

#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Scene.h"

REGISTER(SpriteReplaceUtil)

namespace {
// The bounds are taken once, at the start, and both ends are included. Empty cells are skipped.
template<class Each> void ForEachTile(const Tilemap& layer, Each each) {
    const CellBounds used = layer.UsedBounds();
    for (int y = used.min.y; y <= used.max.y; ++y)
        for (int x = used.min.x; x <= used.max.x; ++x)
            if (const Tile tile = layer.Get({x, y})) each(Vector2Int{x, y}, tile);
}
}

Handle<Tilemap> SpriteReplaceUtil::LayerNamed(const std::string& name) {
    for (const Handle<Tilemap>& layer : Scenes::FindAll<Tilemap>(true))
        if (layer->Object().name == name) return layer;
    // Because this throws before From or Onto assigns, a wrong name keeps the former layer.
    throw WrongValueError("there is no layer '" + name + "'");
}

void SpriteReplaceUtil::Swap(std::string row) {
    const std::vector<std::string> names = Split(row, ',');
    if (names.size() != 2) throw WrongValueError("'" + row + "' should read source,target");
    // Rows add up: a later ReplaceTiles still applies the earlier ones.
    tiles.push_back({std::string(Trim(names[0])), std::string(Trim(names[1]))});
}

void SpriteReplaceUtil::ReplaceTiles() {
    std::map<std::string, Tile> table;
    for (const auto& [source, target] : tiles)
        if (!table.emplace(source, Tile::Named(target)).second) throw WrongValueError("the tile '" + source + "' is listed twice");
    // Each cell is looked up once, so the rows "a,b" and "b,a" exchange the two tiles.
    ForEachTile(*sourceTileMap, [&](Vector2Int cell, Tile tile) {
        if (const auto found = table.find(tile.Name()); found != table.end()) sourceTileMap->Set(cell, found->second);
    });
}

void SpriteReplaceUtil::OverrideTileMap() {
    // Where the source is empty, the target keeps its tile.
    ForEachTile(*sourceTileMap, [this](Vector2Int cell, Tile tile) { targetTileMap->Set(cell, tile); });
    sourceTileMap->Clear();
}

void SpriteReplaceUtil::RemoveDuplicate() {
    SceneObject& duplicates = Object().GetScene()->NewObject("Duplicates");
    std::set<std::string> met;
    // A copy is needed because SetParent changes the list of children. Going backwards, the first
    // child met with a name is the last one, which stays.
    const std::vector<SceneObject*> lastFirst(Object().Children().rbegin(), Object().Children().rend());
    for (SceneObject* child : lastFirst)
        if (!met.insert(child->name).second) child->SetParent(&duplicates);
}

void SpriteReplaceUtil::CheckNull() {
    SceneObject& empty = Object().GetScene()->NewObject("Null Sprite");
    for (const Handle<SpriteRenderer>& picture : Object().GetAllInChildren<SpriteRenderer>(true))
        if (!picture->GetSprite()) picture->Object().SetParent(&empty);
}
