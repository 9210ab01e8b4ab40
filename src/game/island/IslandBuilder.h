// Builds an island as its map was drawn: the ground, the scenery, what stands there from the beginning, the clouds. It does
// so before anything else on the island begins.
#pragma once

#include "runtime/drawing/Tilemap.h"
#include "runtime/scene/Template.h"

class TouchCamera;

// All things of this type of the map are made from one template. The others have one each, by their id.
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
    Tilemap& Lay(std::string name, int order);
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
    Handle<SceneObject> scenery;  // above what only looks nice,
    Handle<SceneObject> placed;   // what one can use,
    Handle<SceneObject> clouds;   // and what hides both
    // Held until all is built, so that every layer shares it.
    std::shared_ptr<const TiledMap> plan;
    DESCRIBE(IslandBuilder, Component, map, cloud, templatesOfTypes, questZone, view, scenery, placed, clouds)
};
