// A restless player who taps, drags and zooms wherever it comes to his mind. Nothing may fail, and nothing may pile up.
//
// Two minutes of play after a short warming up, unless the environment asks for more:
//
//     MIREL_PLAY_MINUTES=30 MIREL_PLAY_SEED=7 build/test/tests/game_tests --gtest_filter='LongPlay*'
#include <sanitizer/allocator_interface.h>

#include <iostream>
#include <random>

#include "game/island/CameraController.h"
#include "game/island/ITouchableGridObject.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/shell/popups/Popup.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Screen.h"
#include "tests/support/GameTest.h"

namespace {
int Asked(const char* name, int otherwise) {
    const char* value = std::getenv(name);
    return value ? int(ParseInt(value).value_or(otherwise)) : otherwise;
}

std::size_t AllocatedBytes() { return __sanitizer_get_current_allocated_bytes(); }

class LongPlayTest : public GameTest {
protected:
    Vector2 Anywhere() {
        const Vector2Int size = Screen::Size();
        return {float(Chance(size.x)), float(Chance(size.y))};
    }
    // Something in sight that answers taps.
    Vector2 Something() {
        auto things = Scenes::FindAll<ITouchableGridObject>();
        std::erase_if(things, [](const auto& thing) { return !Camera::Main()->Sees(thing->GetRenderPosition()); });
        return things.empty() ? Anywhere() : ScreenPointOf(things[std::size_t(Chance(int(things.size())))]->GetSceneObject());
    }
    int Chance(int below) { return int(chance() % unsigned(below)); }

    void DoSomething() {
        const int whim = Chance(10);
        if (whim == 0) Pointer::Turn(float(Chance(7) - 3));
        else if (whim == 1) Drag(Anywhere(), Anywhere(), 15);
        else if (whim == 2) HoldAt(Anywhere(), 800ms);
        else {
            const Vector2 point = Chance(2) ? Something() : Anywhere();
            TapAt(point);
            Play(std::chrono::milliseconds(Chance(700)));
            TapAt(point);
        }
        Play(std::chrono::milliseconds(Chance(1500)));
    }
    // Begins where the first helper is; the sea is wide.
    void PlayAbout(double seconds) {
        CameraController::Instance()->MoveTo(FindByName("Peter"), {}, 0.5f);
        for (const double end = Clock::GameSeconds() + seconds; Clock::GameSeconds() < end;) DoSomething();
    }

    // A popup that is made at its first use, after `earlier` was counted, counts as one object.
    static std::map<std::string, int> CountObjects(const std::map<std::string, int>* earlier = nullptr) {
        std::map<std::string, int> counts;
        const std::function<void(const SceneObject&)> count = [&](const SceneObject& object) {
            ++counts[object.name];
            if (earlier && object.Get<Popup>() && !earlier->contains(object.name)) return;
            for (const SceneObject* child : object.Children()) count(*child);
        };
        for (const Scene* scene : Scenes::Loaded())
            for (const SceneObject* root : scene->Roots()) count(*root);
        return counts;
    }

    std::mt19937 chance{unsigned(Asked("MIREL_PLAY_SEED", 1))};
};
}

TEST_F(LongPlayTest, NothingFailsAndNothingPilesUp) {
    StartNewGame();
    const int minutes = Asked("MIREL_PLAY_MINUTES", 2);
    PlayAbout(30);
    const auto before = CountObjects();
    const std::size_t bytes = AllocatedBytes();
    for (int minute = 1; minute <= minutes; ++minute) {
        DataWrapperItem::SetEnergy(60);
        PlayAbout(60);
        int objects = 0;
        for (const auto& [name, count] : CountObjects()) objects += count;
        if (minutes > 2) std::cout << minute << " min: " << objects << " objects, " << AllocatedBytes() / 1024 << " KB" << std::endl;
        ASSERT_THAT(errors, testing::IsEmpty());
    }
    for (const auto& [name, count] : CountObjects(&before)) {
        const auto old = before.find(name);
        EXPECT_LE(count, (old == before.end() ? 0 : old->second) + 20) << name;
    }
    EXPECT_LT(AllocatedBytes(), bytes + (4 << 20));
}
