#include "game/save/BaseDataWrapper.h"

#include "runtime/base/Log.h"
#include "runtime/base/Run.h"

namespace {
struct Kind {
    WrapperOrder order;
    std::string name;
    DataWrappers::Maker maker;
};
// Filled by static initializers, in any order.
std::vector<Kind>& Kinds() {
    static std::vector<Kind> kinds;
    return kinds;
}

struct Wrapper {
    std::string name;
    std::unique_ptr<BaseDataWrapper> wrapper;
};
struct All {
    All() {
        std::vector<Kind> kinds = Kinds();
        std::sort(kinds.begin(), kinds.end(),
                  [](const Kind& a, const Kind& b) { return std::tie(a.order, a.name) < std::tie(b.order, b.name); });
        for (const Kind& kind : kinds) wrappers.push_back({kind.name, kind.maker()});
    }
    std::vector<Wrapper> wrappers;
};
PerRun<All> all;
}

void DataWrappers::Add(WrapperOrder order, std::string name, Maker maker) { Kinds().push_back({order, std::move(name), maker}); }

void DataWrappers::Initialize(GameData& gameData) {
    for (const auto& [name, wrapper] : all->wrappers) {
        try {
            wrapper->Initialize(gameData);
            LogInfo(name + " successfully initialized");
        } catch (...) {
            LogException(name);
        }
    }
}
