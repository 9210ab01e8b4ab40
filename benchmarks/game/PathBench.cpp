// Path finding on an island of 60 × 60 cells, of which a fifth are blocked.
#include <benchmark/benchmark.h>

#include "benchmarks/BenchRun.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "runtime/base/Random.h"

namespace {
struct Woods : BenchRun {
    static constexpr int size = 60;
    static constexpr Vector2Int start{0, 0}, end{size - 1, size - 1};

    explicit Woods(std::uint64_t seed) {
        Random::Seed(seed);
        SceneObject& island = Scenes::Make("Woods").NewObject("Island");
        GridBuildSystem& grid = island.Add<GridBuildSystem>();
        grid.buildableTileMap = &island.Add<Tilemap>();
        for (int x = 0; x < size; ++x)
            for (int y = 0; y < size; ++y) grid.buildableTileMap->Set({x, y}, GridBuildSystem::TileBase(TileType::Buildable));
        grid.InitMap();
        paths = &island.Add<IsometricPathFinding>();
        paths->InitMap();
        for (int x = 0; x < size; ++x)
            for (int y = 0; y < size; ++y)
                if (const Vector2Int cell{x, y}; cell != start && cell != end && Random::Range(0, 5) == 0)
                    paths->SubscribeObstacle({cell}, Scenes::Active()->NewObject("r_21"));
    }
    Handle<IsometricPathFinding> paths;
};

void PathFromCornerToCorner(benchmark::State& state) {
    const Woods woods(std::uint64_t(state.range(0)));
    std::size_t length = 0;
    for (auto _ : state) benchmark::DoNotOptimize(length = woods.paths->FindIsometricPath(Woods::start, Woods::end).size());
    state.counters["cells"] = double(length);
}
BENCHMARK(PathFromCornerToCorner)->Arg(100)->Arg(200)->Arg(300)->Unit(benchmark::kMicrosecond);

// A tap on a tree behind 150 others, each of which could be in the way.
void WhichOf150TreesCanBeReached(benchmark::State& state) {
    const Woods woods(1);
    SceneObject& wall = Scenes::Active()->NewObject("b_02");
    for (int y = 0; y < Woods::size; ++y) woods.paths->SubscribeObstacle({{30, y}}, wall);
    std::vector<std::pair<Vector2Int, SceneObject*>> trees;
    for (int i = 0; i < 150; ++i) {
        trees.push_back({{31 + i % 29, i / 29 * 10}, &Scenes::Active()->NewObject("r_21")});
        woods.paths->SubscribeObstacle({trees.back().first}, *trees.back().second);
    }
    for (auto _ : state) {
        woods.paths->SubscribeObstacle({}, wall);  // marks the map as changed, which clears cached paths
        for (const auto& [cell, tree] : trees) benchmark::DoNotOptimize(woods.paths->FindIsometricPath(cell, Woods::start, tree));
    }
}
BENCHMARK(WhichOf150TreesCanBeReached)->Unit(benchmark::kMicrosecond);
}
