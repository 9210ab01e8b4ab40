// From the second scene until the island can be tapped. Measures the computing time of each step; the waits that belong
// to the scenes are counted separately.
#include <benchmark/benchmark.h>

#include "benchmarks/BenchRun.h"
#include "benchmarks/DataFolder.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Files.h"
#include "runtime/base/Frame.h"

namespace {
struct Milestone {
    const char* name;
    bool (*isReached)();
};
constexpr Milestone milestones[] = {
    {"until the start screen is loaded", [] { return bool(Scenes::Find("Splash")); }},
    {"until the loading screen opens", [] { return bool(Scenes::Find("LOADING")); }},
    {"until the island is loaded", [] { return bool(Scenes::Find("MAP_1")); }},
    {"until the island can be tapped", [] { return SceneController::Instance().CanLoadScene() && !Scenes::Find("LOADING"); }},
};

void StartOfTheGame(benchmark::State& state) {
    for (auto _ : state) {
        const DataFolder folder;
        const BenchRun run;
        Files::SetDataFolder(folder.data);
        PlayerPrefController::SkipTutorial = true;
        PlayerPrefController::CurrentMap = 1;  // the player knows the intro already
        Scenes::Load("Bootstrap");
        for (int step = 0; step <= state.range(0); ++step) {
            const double wait = Clock::RealSeconds();
            const auto start = std::chrono::steady_clock::now();
            while (!milestones[step].isReached()) Frame::Step(1.0 / 60);
            state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
            state.counters["waits of the scenes, s"] = Clock::RealSeconds() - wait;
        }
    }
    state.SetLabel(milestones[state.range(0)].name);
}
BENCHMARK(StartOfTheGame)->DenseRange(0, std::ssize(milestones) - 1)->UseManualTime()->Iterations(3)->Unit(benchmark::kMillisecond);
}
