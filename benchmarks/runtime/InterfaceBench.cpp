// The cost of opening a popup, and of laying out a long list.
#include <benchmark/benchmark.h>

#include "benchmarks/BenchRun.h"
#include "runtime/base/Frame.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/LayoutGroup.h"

namespace {
struct Screenful : BenchRun {
    Screenful() { canvas.Add<Canvas>(); }
    SceneObject& canvas = Scenes::Make("island").NewObject("Interface");
};

// Five cards of six objects each.
void PopupOf30Objects(benchmark::State& state) {
    Screenful screen;
    const Template card = Template::Load("meadow/Card");
    for (auto _ : state) {
        SceneObject& popup = *Instantiate(card, &screen.canvas);
        for (int i = 0; i < 4; ++i) Instantiate(card, &popup);
        Frame::On(Frame::Layout)();
        state.PauseTiming();
        Destroy(popup);
        Frame::Step(0);
        state.ResumeTiming();
    }
}
BENCHMARK(PopupOf30Objects)->Unit(benchmark::kMicrosecond);

void ListOf200Rows(benchmark::State& state) {
    Screenful screen;
    auto* list = new SceneObject("List");
    list->SetParent(&screen.canvas);
    list->SetRect({.size = {600, 400}});
    list->Add<LayoutGroup>();
    const Template card = Template::Load("meadow/Card");
    for (int i = 0; i < 200; ++i) Instantiate(card, list);
    int width = 600;
    for (auto _ : state) {
        list->SetSize({float(width = 1201 - width), 400});  // moves all rows each time
        Frame::On(Frame::Layout)();
        for (const SceneObject* row : list->Children()) benchmark::DoNotOptimize(row->World());
    }
}
BENCHMARK(ListOf200Rows)->Unit(benchmark::kMicrosecond);
}
