// Builds an island from its map file: ground, scenery, objects and clouds. Runs before all other components of the island.
#pragma once

#include "runtime/drawing/Tilemap.h"
#include "runtime/scene/Template.h"

class TouchCamera;

// Template for all map objects of one type. Objects of other types use the template with their id.
struct TypeTemplate {
    std::string type;
    Template original;
    FIELDS(TypeTemplate, type, original)
};

class IslandBuilder : public Component {
public:
    static constexpr int creationOrder = -30;

    void OnCreated() override;
    void OnEnabled() override;

private:
    void LayGround();
    Tilemap& AddMapLayer(std::string name, int order);
    Tilemap& NewLayer(std::string name, int order);
    void SetNeighbours();
    void SetView();
    std::vector<CellBounds> ZoneBounds() const;
    static Vector2 NearestPlace(const std::vector<CellBounds>& zones, Vector2 place);
    void PlaceQuestZone(const TiledMap::Object& object);
    void PlaceScenery(const TiledMap::Object& object);
    void PlaceThing(const TiledMap::Object& object);
    void CoverWithClouds();
    void PlaceCloud(Vector2Int cell);

    std::string map;  // islands/<map>.tmx
    Template cloud;
    std::vector<TypeTemplate> templatesOfTypes;
    Template questZone;
    Handle<TouchCamera> view;
    Handle<SceneObject> scenery;  // parent of the scenery
    Handle<SceneObject> placed;   // parent of all other objects
    Handle<SceneObject> clouds;   // parent of the clouds
    // Kept until the island is built, so that the map file is loaded only once.
    std::shared_ptr<const TiledMap> plan;
    DESCRIBE(IslandBuilder, Component, map, cloud, templatesOfTypes, questZone, view, scenery, placed, clouds)
};
