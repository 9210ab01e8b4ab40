/*
 * Turns a map file into a scene in two passes that share the loaded plan. On creation the tile
 * layers are laid and handed to the GridBuildSystem, the zones' neighbours and the music go to the
 * MapManager, and the camera gets its limits, which are taken from the buildable layer and so need
 * the ground first. On enabling, the plan's objects are placed, hidden zones are covered with
 * clouds, and the plan is dropped. Steps that read the map must therefore run before that drop.
 */
#include "game/island/IslandBuilder.h"

#include "game/island/GridBuildSystem.h"
#include "game/island/MapConfigurable.h"
#include "game/island/MapManager.h"
#include "game/island/PlaceObject.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/ui/TouchCamera.h"

REGISTER(IslandBuilder)

void IslandBuilder::OnCreated() {
    plan = Tilemap::MapNamed(map);
    LayGround();
    SetNeighbours();
    SetView();
}

void IslandBuilder::LayGround() {
    GridBuildSystem& grid = *GridBuildSystem::Instance();
    grid.groundTileMap = &AddMapLayer("ground", -5);
    grid.roadTileMap = &AddMapLayer("road", -4);
    AddMapLayer("decoration", -3);
    grid.buildableTileMap = &AddMapLayer("buildable", -2);
    grid.buildableTileMap->SetEnabled(false);  // not drawn, only used as data
    // The layer is optional in a map. Without it the grid's handle is not set here, so code that
    // uses it must check it first.
    if (std::ranges::count(plan->Layers(), "secondary", &TiledMap::Layer::name) > 0) {
        grid.secondaryMineralTileMap = &AddMapLayer("secondary", -2);
        grid.secondaryMineralTileMap->SetEnabled(false);
    }
    // Gets no tiles from the plan, unlike the layers above: it starts empty and is filled while an
    // object is being moved.
    grid.tempTileMap = &NewLayer("preview", -1);
    grid.placedObjectTileMap = placed;
}

Tilemap& IslandBuilder::AddMapLayer(std::string name, int order) {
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
        // A zone whose name is not a number is entered as zone 0. In the list of neighbours such
        // an entry is skipped instead, so "1, x, 3" gives 1 and 3.
        ZoneAdjancent& zone = neighbours.emplace_back(int(ParseInt(object.name).value_or(0)));
        for (const std::string& other : Split(PropertyOf(object.properties, "adjacent"), ','))
            if (const auto number = ParseInt(Trim(other))) zone.adjancentZones.push_back(int(*number));
    }
    MapManager::Instance()->SetMapData(std::move(neighbours), Sound::Find(PropertyOf(plan->GetProperties(), "music")));
}

// Limits the camera to the land and moves it to the first zone.
void IslandBuilder::SetView() {
    const Rect land = GridBuildSystem::Instance()->buildableTileMap->Bounds();
    view->SetBoundary({land.x, land.y}, {land.Right(), land.Top()});
    // The bounds are calculated once and stored inside the function, because the camera calls it
    // after the plan is gone.
    view->SetNearestPlace([zones = ZoneBounds()](Vector2 place) { return NearestPlace(zones, place); });
    for (const TiledMap::Object& object : plan->Objects())
        if (object.type == "zone" && object.name == "0")
            view->Object().SetPosition(Vector3(CellCenterToWorld(object.cell), view->Object().Position().z));
}

std::vector<CellBounds> IslandBuilder::ZoneBounds() const {
    std::map<std::string, CellBounds> zones;
    for (const auto& [cell, tile] : plan->GetLayer("zones").tiles) {
        // The first tile of a zone creates bounds of just that cell, and further tiles widen them.
        // Tiles at (2, 5) and (4, 3) give a minimum of (2, 3) and a maximum of (4, 5).
        CellBounds& zone = zones.try_emplace(tile->name, cell, cell).first->second;
        zone = {{std::min(zone.min.x, cell.x), std::min(zone.min.y, cell.y)}, {std::max(zone.max.x, cell.x), std::max(zone.max.y, cell.y)}};
    }
    std::vector<CellBounds> bounds;
    for (const auto& [name, zone] : zones) bounds.push_back(zone);
    return bounds;
}

Vector2 IslandBuilder::NearestPlace(const std::vector<CellBounds>& zones, Vector2 place) {
    // How many cells outside of a zone the middle of the view may be. Large enough to scroll from one zone to the next.
    constexpr float shore = 3;
    const Vector2 wanted = WorldToCells(place);
    std::optional<Vector2> nearest;
    for (const CellBounds& zone : zones) {
        // The maximum is the last cell itself, so its far edge lies at + 1. For cells 0 to 9 the
        // view may range from -3 to 13, and a wanted x of 15 becomes 13.
        const Vector2 inside{std::clamp(wanted.x, float(zone.min.x) - shore, float(zone.max.x) + 1 + shore),
                             std::clamp(wanted.y, float(zone.min.y) - shore, float(zone.max.y) + 1 + shore)};
        // Distances are compared in cells, not in world units. A place within the limits of a zone
        // has distance 0 and is kept.
        if (!nearest || (inside - wanted).Length() < (*nearest - wanted).Length()) nearest = inside;
    }
    return nearest ? CellToWorld(*nearest) : place;
}

// Not in OnCreated, because the placed objects need the grid and the MapManager.
void IslandBuilder::OnEnabled() {
    // The plan is reset at the end, so enabling the component again places nothing twice.
    if (!plan) return;
    for (const TiledMap::Object& object : plan->Objects()) {
        if (object.type == "prop") PlaceScenery(object);
        else if (object.type == "questZone") PlaceQuestZone(object);
        else if (object.type != "zone" && object.type != "bridgeAnchor") PlaceThing(object);
    }
    // Reads the zones and the clearings from the plan, so it must come before the reset.
    CoverWithClouds();
    plan.reset();
}

void IslandBuilder::PlaceQuestZone(const TiledMap::Object& object) {
    PlaceObject(questZone, GridBuildSystem::CellToWorld(object.cell), *scenery)->name = object.name;
}

void IslandBuilder::PlaceScenery(const TiledMap::Object& object) {
    SceneObject& prop = Object().GetScene()->NewObject(object.name);
    prop.SetParent(scenery.Peek());
    // Uses the exact position from the map, whereas quest zones and other objects are moved to the
    // middle of their cell.
    prop.SetPosition(CellToWorld(object.position));
    SpriteRenderer& picture = prop.Add<SpriteRenderer>();
    picture.SetSprite("Scenery/" + object.name);
    picture.SetFlipped(PropertyOf(object.properties, "flip") == "true");
}

// An error in one object is logged, and the others are still placed.
void IslandBuilder::PlaceThing(const TiledMap::Object& object) {
    // A template for the object's type takes precedence. Otherwise the object's name is the id by
    // which its own template is loaded.
    const auto shared = std::ranges::find(templatesOfTypes, object.type, &TypeTemplate::type);
    try {
        const Template original = shared == templatesOfTypes.end() ? Template::Load(ObjectTemplateOf(object.name)) : shared->original;
        const Handle<SceneObject> thing = PlaceObject(original, GridBuildSystem::CellToWorld(object.cell), *placed);
        if (!thing) return;
        thing->name = object.name;
        if (const auto filled = thing->Get<MapConfigurable>()) filled->Fill(object);
    } catch (...) {
        LogException("placing " + object.name + " of " + map);
    }
}

void IslandBuilder::CoverWithClouds() {
    std::set<std::string> hidden;
    std::unordered_set<Vector2Int> clear;
    for (const TiledMap::Object& object : plan->Objects()) {
        if (object.type == "zone" && PropertyOf(object.properties, "clouds") == "true") hidden.insert(object.name);
        // An object of any type can keep clouds away, not just a zone. Without a valid number it
        // clears nothing.
        const int clearing = int(ParseInt(PropertyOf(object.properties, "inSight")).value_or(0));
        if (clearing == 0) continue;
        const Vector2Int around{clearing, clearing};
        // Widens the object's area on all four sides. With a value of 2, an object of one cell at
        // (10, 10) clears 5 x 5 cells, from (8, 8) to (12, 12).
        for (const Vector2Int cell : GridBound{object.cell - around, object.size + around + around}.AllPositionsWithin())
            clear.insert(cell);
    }
    for (const auto& [cell, tile] : plan->GetLayer("zones").tiles)
        if (hidden.contains(PropertyOf(tile->properties, "zone")) && !clear.contains(cell)) PlaceCloud(cell);
}

// Varies position, size and direction of each cloud. They depend only on the cell, so a cloud always looks the same.
void IslandBuilder::PlaceCloud(Vector2Int cell) {
    const std::size_t chance = std::hash<Vector2Int>()(cell) >> 7;
    // Takes one byte of the hash and scales it to 0 to 1, so that each of the four properties
    // below has its own source of variation.
    const auto part = [chance](int which) { return float(chance >> 8 * which & 0xFF) / 255; };
    // Moves the cloud by at most 0.2 sideways and 0.1 up or down from the middle of the cell.
    const Vector3 aside{0.4f * (part(0) - 0.5f), 0.2f * (part(1) - 0.5f)};
    SceneObject& puff = *PlaceObject(cloud, GridBuildSystem::CellToWorld(cell) + aside, *clouds);
    // Squaring makes small clouds more frequent: a part of 0.5 counts as 0.25, which gives a scale
    // of about 0.6 instead of 0.74.
    puff.SetLocalScale(Lerp(0.47f, 1, part(2) * part(2)));
    puff.Get<SpriteRenderer>()->SetFlipped(part(3) < 0.5f);
}
