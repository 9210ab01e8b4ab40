// Events while they are played: the frame and its drawing in each place, and how long it takes to open the place.
#include <benchmark/benchmark.h>

#include "game/events/album/CardThemeUI.h"
#include "game/events/garden/GardenEventPanel.h"
#include "minigames/EditionRows.h"
#include "runtime/drawing/Painter.h"
#include "tests/support/WithEverything.h"

namespace {
struct Place {
    std::string name, icon;
    std::string minigame = "smash";  // the one that is active
};

std::vector<Place> Places() {
    std::vector<Place> places{{"home", ""},
                              {"board round the lagoon", "LiveopsDiceIcon"},
                              {"board in the snow", "LiveopsDiceNoelIcon"},
                              {"garden", "LowerStrip/Garden"}};
    for (const EditionRow& row : AllEditionRows()) places.push_back({row.Title(), "LowerStrip/" + row.Title(), row.eventName});
    return places;
}
const std::vector<Place> places = Places();

using WallClock = std::chrono::steady_clock;
double MillisecondsSince(WallClock::time_point start) {
    return std::chrono::duration<double, std::milli>(WallClock::now() - start).count();
}

// A player who has plenty of everything and taps at random places all the time.
class Visitor : public WithEverything<GameTest> {
public:
    explicit Visitor(const Place& place) {
        StartWithEverything({place.minigame});
        if (place.icon.empty()) return;
        Edition& edition = Editions::Get(place.minigame);
        SkipLessonAndSale(edition);
        edition.CheatSetTools(100000);
        Lagoon().AddEnergy(100000);
        Winter().AddEnergy(100000);
        Await(place.icon);
        const std::clock_t tap = std::clock();
        Tap(place.icon);
        AwaitThat([] { return IsOpen(); }, place.name);
        opening = double(std::clock() - tap) * 1000 / CLOCKS_PER_SEC;
        Play(3s);
    }
    void TestBody() override {}

    void PlayAFrame() {
        const int beat = frame++ % 30;
        if (beat == 0) {
            Pointer::Move({float(Random::Range(200, 1080)), float(Random::Range(150, 600))});
            Pointer::Press();
        } else if (beat == 5) Pointer::Release();
        Step();
    }

    // Returns the CPU seconds that the tap takes, with the computation of the path of the die.
    double ThrowADie() {
        Await("Controls/Roll");
        const std::clock_t tap = std::clock();
        Tap("Controls/Roll");
        const double taken = double(std::clock() - tap) / CLOCKS_PER_SEC;
        AwaitTheLanding();
        return taken;
    }

    double opening = 0;

private:
    static bool IsOpen() {
        if (const auto board = MinigameBoard::Current()) return board->IsReady();
        return DiceBoardUI::Current() || GardenEventPanel::IsShowing();
    }
    int frame = 0;
};

void FrameOfAnEvent(benchmark::State& state) {
    const Place& place = places[std::size_t(state.range(0))];
    Visitor visitor(place);
    for (auto _ : state) visitor.PlayAFrame();

    DrawList list;
    double picture = 1000;
    for (int i = 0; i < 200; ++i) {
        const auto start = WallClock::now();
        Painter::Paint(list);
        picture = std::min(picture, MillisecondsSince(start));
    }
    state.counters["picture, µs"] = picture * 1000;
    state.counters["draw calls"] = double(list.Calls().size());
    state.counters["opening, ms"] = visitor.opening;
    state.SetLabel(place.name);
}
BENCHMARK(FrameOfAnEvent)->DenseRange(0, std::ssize(places) - 1)->Unit(benchmark::kMicrosecond);

// The album has more objects than any other popup.
void OpeningTheAlbum(benchmark::State& state) {
    const Visitor visitor(places[0]);
    for (auto _ : state) {
        CardThemeUI::Instance()->Show();
        Frame::Step(1.0 / 60);
        Destroy(CardThemeUI::Instance()->Object());
    }
}
BENCHMARK(OpeningTheAlbum)->Unit(benchmark::kMicrosecond);

void ThrowOfADie(benchmark::State& state) {
    Visitor visitor({"board round the lagoon", "LiveopsDiceIcon"});
    for (auto _ : state) state.SetIterationTime(visitor.ThrowADie());
}
BENCHMARK(ThrowOfADie)->UseManualTime()->Iterations(20)->Unit(benchmark::kMicrosecond);
}
