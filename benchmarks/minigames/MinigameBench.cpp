// All minigames: opening them, and a frame while they are played.
#include <benchmark/benchmark.h>

#include "benchmarks/Home.h"
#include "game/save/TimeManager.h"
#include "game/shell/popups/UIHolder.h"
#include "minigames/EditionRows.h"
#include "minigames/brickbreak/BrickBoard.h"
#include "minigames/eggminer/EggMineController.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/RewardUI.h"
#include "minigames/merge/MergeBoard.h"
#include "minigames/smash/SmashBoard.h"
#include "runtime/base/Random.h"

namespace {
const std::vector<EditionRow> editions = AllEditionRows();

struct Visit : Home {
    explicit Visit(std::int64_t which) : edition(Editions::Get(editions[std::size_t(which)].eventName)) {
        const std::int64_t now = TimeManager::UnixTimeNow();
        edition.window = ConfigEventSetting{.eventName = edition.Row().eventName, .timeStart = now, .timeEnd = now + 500000};
        edition.Begin();
        edition.Record().tutorialsCompleted = {edition.Row().lesson};
        edition.Record().respawnTimestamp = edition.Record().endTime;  // no sale
        edition.CheatSetTools(100);
    }
    void Open() const {
        MinigameBoard::Open(edition);
        while (!MinigameBoard::Current() || !MinigameBoard::Current()->IsReady()) Frame::Step(1.0 / 60);
    }
    // Makes one move, if that is possible now.
    void Move() const {
        if (RewardUI::IsShowing()) return RewardUI::Instance()->OnClickClose();
        if (UIHolder::Instance()->GetPopupActive() > 0 || !MinigameBoard::Current()->IsAtRest()) return;
        if (edition.ReadyCount() < 10) edition.CheatSetTools(100);
        MinigameBoard& board = *MinigameBoard::Current();
        if (const auto smash = dynamic_cast<SmashBoard*>(&board)) smash->OnClickSmash();
        else if (const auto brick = dynamic_cast<BrickBoard*>(&board)) brick->BreakBrick(Random::Range(0, 36));
        else if (const auto merge = dynamic_cast<MergeBoard*>(&board)) merge->OnClickSpawn();
        else if (const auto miner = dynamic_cast<EggMineController*>(&board)) {
            miner->OnStartGame();
            miner->ClickDown();
        }
    }
    Edition& edition;
};

void FrameOfAMinigame(benchmark::State& state) {
    const Visit visit(state.range(0));
    visit.Open();
    for (int frame = 0; auto _ : state) {
        if (++frame % 30 == 0) visit.Move();
        Frame::Step(1.0 / 60);
    }
    state.SetLabel(visit.edition.Row().look);
}
BENCHMARK(FrameOfAMinigame)->DenseRange(0, std::ssize(editions) - 1)->Unit(benchmark::kMicrosecond);

void PictureOfAMinigame(benchmark::State& state) {
    const Visit visit(state.range(0));
    visit.Open();
    for (int frame = 0; frame < 300; ++frame) Frame::Step(1.0 / 60);
    visit.Paint(state);
    state.SetLabel(visit.edition.Row().look);
}
BENCHMARK(PictureOfAMinigame)->DenseRange(0, std::ssize(editions) - 1)->Unit(benchmark::kMicrosecond);

// From the tap on the icon until the minigame can be played. Some replace the island, which is included.
void OpeningOfAMinigame(benchmark::State& state) {
    for (auto _ : state) {
        const Visit visit(state.range(0));
        const auto start = std::chrono::steady_clock::now();
        visit.Open();
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        state.SetLabel(visit.edition.Row().look);
    }
}
BENCHMARK(OpeningOfAMinigame)->DenseRange(0, std::ssize(editions) - 1)->UseManualTime()->Iterations(3)->Unit(benchmark::kMillisecond);
}
