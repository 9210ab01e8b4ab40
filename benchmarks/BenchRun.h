// Starts a new run for a benchmark: stepped time, all content, English.
#pragma once

#include <benchmark/benchmark.h>

#include "runtime/base/Clock.h"
#include "runtime/base/Content.h"
#include "runtime/base/Paths.h"
#include "runtime/base/Run.h"
#include "runtime/base/Strings.h"
#include "runtime/drawing/Painter.h"

struct BenchRun {
    BenchRun() {
        Clock::StartStepped(*ParseUtc("2026-01-05T10:00:00Z"));
        Content::SetFolders({"tests/content", Paths::Content(), Paths::GeneratedContent()});
        Strings::Select("en");
    }
    // Measures how long it takes to draw a frame.
    void Paint(benchmark::State& state) const {
        DrawList list;
        for (auto _ : state) Painter::Paint(list);
        state.counters["draw calls"] = double(list.Calls().size());
        state.counters["sprites"] = double(list.Vertices().size() / 4);
    }
    Run run;
};
