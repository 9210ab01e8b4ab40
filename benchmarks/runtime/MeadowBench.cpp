// The whole Meadow scene of the tests: everything moves, and the workshop is open.
#include <benchmark/benchmark.h>

#include "benchmarks/BenchRun.h"
#include "runtime/base/Frame.h"
#include "runtime/scene/Scene.h"

namespace {
struct Meadow : BenchRun {
    Meadow() {
        Scenes::Load("Meadow");
        for (int i = 0; i < 60; ++i) Frame::Step(1.0 / 60);
        Scenes::FindObject("Popups/Workshop")->SetActive(true);
    }
};

void FrameOfTheMeadow(benchmark::State& state) {
    const Meadow meadow;
    for (auto _ : state) Frame::Step(1.0 / 60);
}
BENCHMARK(FrameOfTheMeadow)->Unit(benchmark::kMicrosecond);

void PictureOfTheMeadow(benchmark::State& state) { Meadow().Paint(state); }
BENCHMARK(PictureOfTheMeadow)->Unit(benchmark::kMicrosecond);
}
