// Draws a full island: 1,500 sprites, some of them in groups, are sorted and turned into triangles.
#include <benchmark/benchmark.h>

#include "benchmarks/BenchRun.h"
#include "runtime/base/Random.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Scene.h"

namespace {
void DrawListOf1500Sprites(benchmark::State& state) {
    const BenchRun run;
    Scene& island = Scenes::Make("island");
    island.NewObject("Camera").Add<Camera>().SetOrthographicSize(10);
    for (int i = 0; i < 1500; ++i) {
        SceneObject& object = island.NewObject("tree");
        object.SetPosition({Random::Range(-15.0f, 15.0f), Random::Range(-9.0f, 9.0f)});
        if (i % 5 == 0) object.Add<SortingGroup>();
        object.Add<SpriteRenderer>().SetSprite(i % 2 ? "World/cloud" : "World/heart");
    }
    run.Paint(state);
}
BENCHMARK(DrawListOf1500Sprites)->Unit(benchmark::kMicrosecond);
}
