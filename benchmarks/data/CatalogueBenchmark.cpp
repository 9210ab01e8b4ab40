// How long the player waits for the catalogues at each start. The aim: under 50 ms.
#include <benchmark/benchmark.h>

#include "game/catalog/ConfigController.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Content.h"

static void ColdLoadOfAllCatalogues(benchmark::State& state) {
    for (auto _ : state) {
        Run run;
        Content::SetFolders({"content"});
        ConfigController().Initialize();
        if (ConfigWrapperItem::GetAllToolData().empty()) state.SkipWithError("no content here: start it in the project's folder");
    }
}
BENCHMARK(ColdLoadOfAllCatalogues)->Unit(benchmark::kMillisecond);
