// Performance of the player's data. The start must not wait for the catalogues, nor a frame for a save or a message.
#include <benchmark/benchmark.h>

#include "benchmarks/DataFolder.h"
#include "game/core/Managers.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Content.h"
#include "runtime/base/Files.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Log.h"
#include "runtime/base/Paths.h"
#include "runtime/base/Worker.h"

namespace {
// A new run with the game's own content and a temporary data folder.
class Game : DataFolder {
public:
    Game() {
        ListenToLog([](LogLevel, std::string_view) {});
        Clock::StartStepped(*ParseUtc("2026-01-05T10:00:00Z"));
        Files::SetDataFolder(data);
        Content::SetFolders({Paths::Content()});
        PlayerPrefController::SkipTutorial = true;
    }

    void Start(std::vector<ManagerGroup> groups) {
        Managers::Start(std::move(groups));
        while (!Managers::HasInit() && Managers::Failure().empty()) Frame::Step(1.0 / 60);
        if (!Managers::Failure().empty()) throw GameError(Managers::Failure());
    }

private:
    Run run;
};

// Should take 50 ms at most.
void LoadAllCatalogues(benchmark::State& state) {
    for (auto _ : state) {
        Game game;
        game.Start({{{"ConfigController"}}});
    }
}
BENCHMARK(LoadAllCatalogues)->Unit(benchmark::kMillisecond);

// 300 items, and an island with 5,000 resources and 5,000 clouds. Measures the main thread only.
void SaveALateGame(benchmark::State& state) {
    Game game;
    game.Start({{{"ConfigController"}}, {{"DataController"}}});
    for (int i = 0; i < 300; ++i) DataController::Data().inventory.push_back(std::make_shared<CountObject>("m_" + std::to_string(i), i));
    MapState& map = DataWrapperInfo::CurrentMap();
    for (int i = 0; i < 5000; ++i) {
        const Vector2Int cell{i % 100 - 50, i / 100 - 25};
        map.resourceStates.push_back(std::make_shared<ResourceState>(cell));
        map.resourceStates.back()->id = "r_21";
        map.resourceStates.back()->timeStampInit = 1767607200;
        map.cloudStates.push_back(std::make_shared<CloudState>("c_1", cell, true));
    }
    for (auto _ : state) {
        DataController::SaveData(true);
        DataController::CheckSaveData(false);
        state.PauseTiming();
        Worker::Finish();
        state.ResumeTiming();
    }
}
BENCHMARK(SaveALateGame)->Unit(benchmark::kMillisecond);

struct Listener : Referable, IMessageHandle {
    void HandleMessage(const Message& message) override { benchmark::DoNotOptimize(message.Get<int>(1)); }
};

void SendToFiftyHandlers(benchmark::State& state) {
    Game game;
    std::vector<std::unique_ptr<Listener>> listeners;
    for (int i = 0; i < 50; ++i) {
        listeners.push_back(std::make_unique<Listener>());
        MessageManager::AddSubscriber(QenMessageType::OnReceiveItem, listeners.back().get());
    }
    for (auto _ : state) MessageManager::SendMessage({QenMessageType::OnReceiveItem, "m_21", 5});
}
BENCHMARK(SendToFiftyHandlers);
}
