// Base of the grid tests. Builds a piece of island from lines of text, top row first: '.' can be walked and built on, '#' cannot.
#pragma once

#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "runtime/scene/Scene.h"
#include "tests/support/RunTest.h"

class GroundTest : public RunTest {
protected:
    void Lay(const std::vector<std::string>& rows, Vector2Int lowest = {}) {
        Scene& scene = Scenes::Make("MAP_1");
        SceneObject& island = scene.NewObject("Island");
        GridBuildSystem& newGrid = island.Add<GridBuildSystem>();
        newGrid.buildableTileMap = &scene.NewObject("Buildable").Add<Tilemap>();
        newGrid.tempTileMap = &scene.NewObject("Preview").Add<Tilemap>();
        for (std::size_t row = 0; row < rows.size(); ++row)
            for (std::size_t column = 0; column < rows[row].size(); ++column)
                if (rows[row][column] == '.')
                    newGrid.buildableTileMap->Set(lowest + Vector2Int{int(column), int(rows.size() - 1 - row)},
                                                  GridBuildSystem::TileBase(TileType::Buildable));
        newGrid.InitMap();
        island.Add<IsometricPathFinding>().InitMap();
        grid = &newGrid;
        paths = IsometricPathFinding::Instance();
    }
    SceneObject& Thing(std::string name) { return Scenes::Active()->NewObject(std::move(name)); }
    // Adds an object that occupies the cells of `area` and blocks paths.
    SceneObject& Put(std::string name, const GridBound& area) {
        SceneObject& thing = Thing(std::move(name));
        grid->SubscribeOccupiedTiles(area, thing);
        paths->SubscribeObstacle(area.AllPositionsWithin(), thing);
        return thing;
    }

    Handle<GridBuildSystem> grid;
    Handle<IsometricPathFinding> paths;
};
