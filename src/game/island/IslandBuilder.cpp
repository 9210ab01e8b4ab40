#include "game/island/IslandBuilder.h"

#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/objects/PlaceObject.h"
#include "runtime/base/Content.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/ui/TouchCamera.h"

REGISTER(IslandBuilder)

namespace {
std::string PropertyOf(const TiledMap::Properties& properties, std::string_view name) {
    const auto found = properties.find(name);
    return found == properties.end() ? std::string() : found->second;
}
}

void IslandBuilder::OnCreated() {
    const auto file = Content::Find("islands/" + map + ".tmx");
    if (!file) throw ContentError("there is no island " + map);
    plan.emplace(*file);
    LayGround();
    SetNeighbours();
    SetView();
}

void IslandBuilder::LayGround() {
    GridBuildSystem& grid = *GridBuildSystem::Instance();
    grid.groundTileMap = &Lay("ground", -5);
    grid.roadTileMap = &Lay("road", -4);
    Lay("decoration", -3);
    grid.buildableTileMap = &Lay("buildable", -2);
    grid.buildableTileMap->SetEnabled(false);  // known, not shown
    grid.tempTileMap = &NewLayer("preview", -1);
    grid.placedObjectTileMap = placed;
}

Tilemap& IslandBuilder::Lay(std::string name, int order) {
    Tilemap& tiles = NewLayer(name, order);
    tiles.Add(plan->GetLayer(name));
    return tiles;
}

Tilemap& IslandBuilder::NewLayer(std::string name, int order) {
    SceneObject& layer = Object().GetScene()->NewObject(std::move(name));
    layer.SetParent(&Object());
    Tilemap& tiles = layer.Add<Tilemap>();
    tiles.SetLayer(SortingLayer::Background);
    tiles.SetOrder(order);
    return tiles;
}

void IslandBuilder::SetNeighbours() {
    std::vector<ZoneAdjancent> neighbours;
    for (const TiledMap::Object& object : plan->Objects()) {
        if (object.type != "zone") continue;
        ZoneAdjancent& zone = neighbours.emplace_back(int(ParseInt(object.name).value_or(0)));
        for (const std::string& other : Split(PropertyOf(object.properties, "adjacent"), ','))
            if (const auto number = ParseInt(Trim(other))) zone.adjancentZones.push_back(int(*number));
    }
    MapManager::Instance()->Describe(std::move(neighbours), Sound::Find(PropertyOf(plan->GetProperties(), "music")));
}

// The player begins in the first zone and can look at everything that can be walked on.
void IslandBuilder::SetView() {
    const Rect land = GridBuildSystem::Instance()->buildableTileMap->Bounds();
    view->SetBoundary({land.x, land.y}, {land.Right(), land.Top()});
    for (const TiledMap::Object& object : plan->Objects())
        if (object.type == "zone" && object.name == "0") view->Object().SetPosition(Vector3(CellCenterToWorld(object.cell), view->Object().Position().z));
}

// Everything that may ask for the grid and the map is there by now.
void IslandBuilder::OnEnabled() {
    if (!plan) return;
    for (const TiledMap::Object& object : plan->Objects()) {
        if (object.type == "prop") PlaceScenery(object);
        else if (object.type != "zone" && object.type != "bridgeAnchor") PlaceThing(object);
    }
    CoverWithClouds();
    plan.reset();
}

void IslandBuilder::PlaceScenery(const TiledMap::Object& object) {
    SceneObject& prop = Object().GetScene()->NewObject(object.name);
    prop.SetParent(scenery.Peek());
    prop.SetPosition(CellToWorld(object.position));
    SpriteRenderer& picture = prop.Add<SpriteRenderer>();
    picture.SetSprite("Scenery/" + object.name);
    picture.SetFlipped(PropertyOf(object.properties, "flip") == "true");
}

void IslandBuilder::PlaceThing(const TiledMap::Object& object) {
    if (Template::Exists(ObjectTemplateOf(object.name))) PlaceObject(object.name, GridBuildSystem::CellToWorld(object.cell), *placed);
}

void IslandBuilder::CoverWithClouds() {
    std::set<std::string> hidden;
    for (const TiledMap::Object& object : plan->Objects())
        if (object.type == "zone" && PropertyOf(object.properties, "clouds") == "true") hidden.insert(object.name);
    for (const auto& [cell, tile] : plan->GetLayer("zones").tiles)
        if (hidden.contains(PropertyOf(tile->properties, "zone"))) PlaceObject(cloud, GridBuildSystem::CellToWorld(cell), *clouds);
}
