// The cost of a frame before anything is drawn.
#include <benchmark/benchmark.h>

#include "runtime/base/Clock.h"
#include "runtime/base/Frame.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Tweens.h"

namespace {
class Busy : public Component {
public:
    void OnFrame() override { Object().SetLocalAngle(Object().LocalAngle() + 1); }
    DESCRIBE(Busy, Component)
};
REGISTER(Busy)

// Every tenth object has an OnFrame, every thirtieth a running tween. The world positions of all objects are computed, too.
void FrameOf3000Objects(benchmark::State& state) {
    const Run run;
    Clock::StartStepped({});
    Scene& island = Scenes::Make("island");
    std::vector<const SceneObject*> objects;
    for (int i = 0; i < 100; ++i) {
        SceneObject& group = island.NewObject("group");
        objects.push_back(&group);
        for (int j = 1; j < 30; ++j) {
            auto* object = new SceneObject("thing");
            object->SetParent(&group);
            objects.push_back(object);
            if (j % 10 == 0) object->Add<Busy>();
        }
        objects.back()->Parent()->Child(0).Add<Busy>();
        MoveLocalTo(group.Child(1), {1, 1}, 10).BackAndForth(1000);
    }
    for (auto _ : state) {
        Frame::Step(1.0 / 60);
        for (const SceneObject* object : objects) benchmark::DoNotOptimize(object->World());
    }
}
BENCHMARK(FrameOf3000Objects)->Unit(benchmark::kMicrosecond);

struct Listener : Referable {
    void Hear(int number) { sum += number; }
    std::int64_t sum = 0;
};

void EventWith50Receivers(benchmark::State& state) {
    std::vector<std::unique_ptr<Listener>> listeners;
    Event<int> event;
    for (int i = 0; i < 50; ++i) event.Add(listeners.emplace_back(std::make_unique<Listener>()).get(), &Listener::Hear);
    for (auto _ : state) event(1);
}
BENCHMARK(EventWith50Receivers)->Unit(benchmark::kNanosecond);
}
