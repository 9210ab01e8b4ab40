// Frames and their drawing on the islands, and the opening of large popups.
#include <benchmark/benchmark.h>

#include "benchmarks/Home.h"
#include "game/buildmenu/BuildingUI.h"
#include "game/buildmenu/NotiController.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/characters/CharacterController.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/farm/FarmObject.h"
#include "game/farm/SavedFarm.h"
#include "game/gifts/wheel/PirateWheel.h"
#include "game/inventory/InventoryUI.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/quests/main/QuestElement.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/DataController.h"
#include "game/save/island/DataWrapperAnimal.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperDecoration.h"
#include "game/save/island/DataWrapperPlant.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/settings/SettingPanel.h"
#include "game/store/shop/ShopPanel.h"
#include "game/travel/MapUIPopup.h"
#include "game/travel/Travel.h"
#include "runtime/base/Frame.h"
#include "runtime/drawing/Camera.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/ui/TouchCamera.h"
#include "tests/support/SideQuests.h"

namespace {
void FrameOfTheHomeIsland(benchmark::State& state) {
    const Home home;
    for (auto _ : state) Frame::Step(1.0 / 60);
}
BENCHMARK(FrameOfTheHomeIsland)->Unit(benchmark::kMicrosecond);

// A frame and its drawing without a graphics card. Measures the CPU time of all threads.
void PaintingOfTheHomeIsland(benchmark::State& state) {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    const Home home;
    Renderer::Start({.window = true});
    SceneObject& camera = Camera::Main()->Object();
    const bool isMoving = state.range(0);
    for (int i = 0; i < 3; ++i) Renderer::DrawFrame();
    for (int frame = 0; auto _ : state) {
        if (isMoving) camera.SetPosition(camera.Position() + Vector3{++frame % 60 < 30 ? 0.1f : -0.1f, 0});
        Frame::Step(1.0 / 60);
        Renderer::DrawFrame();
    }
    state.SetLabel(isMoving ? "while the view moves" : "at rest");
}
BENCHMARK(PaintingOfTheHomeIsland)->Arg(false)->Arg(true)->MeasureProcessCPUTime()->Unit(benchmark::kMillisecond);

// Unlocks all helpers and lets them walk from one end of the village to the other and back.
void WalkAllHelpers(benchmark::State& state) {
    std::vector<Handle<Character>> helpers;
    EnumNames<CharacterName>::Each([&](std::string_view name, CharacterName helper) {
        DataWrapperCharacter::UnlockCharacter(helper);
        if (const auto object = Scenes::FindObject(name)) {
            object->SetActive(true);
            helpers.push_back(object->Get<Character>());
        }
    });
    constexpr Vector2Int ends[] = {{-12, -30}, {2, -30}};
    constexpr int framesOfAWalk = 240;
    for (int frame = 0; auto _ : state) {
        if (frame % framesOfAWalk == 0)
            for (const auto& helper : helpers)
                if (Character::Path path; helper->CanMoveTo(ends[frame / framesOfAWalk % 2], path)) helper->Stroll(path, true);
        Frame::Step(1.0 / 60);
        ++frame;
    }
    state.counters["helpers"] = double(helpers.size());
}

void FrameWithAllHelpersWalking(benchmark::State& state) {
    const Home home;
    WalkAllHelpers(state);
}
BENCHMARK(FrameWithAllHelpersWalking)->Unit(benchmark::kMicrosecond);

// All helpers walk among 30 buildings, with 10 quests in the list.
void FrameOfALateIsland(benchmark::State& state) {
    const Home home;
    constexpr const char* kinds[] = {"b_04", "b_05", "b_06", "b_07", "b_09", "b_11", "b_17", "b_18"};
    for (int i = 0; Scenes::FindAll<BuildingObject>().size() < 30; ++i) {
        const std::string id = kinds[i % std::ssize(kinds)];
        const Vector2Int cell{-14 + i % 6 * 3, -22 + i / 6 * 3};
        DataWrapperBuilding::CreateBuilding(id, cell)->level = 1;
        const auto building = Instantiate(Template::Load("objects/" + id), &BuildingManager::GetGridObjectParent<BuildingObject>());
        building->SetPosition(CellCenterToWorld(cell));
        building->Get<BuildingObject>()->Init(cell);
    }
    auto& open = DataWrapperInfo::CurrentMap().questStates;
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        if (open.size() == 10 || quest->mapId != 1 || quest->unlockLevel < 6) continue;
        open.push_back(std::make_shared<QuestState>());
        open.back()->mapId = 1;
        open.back()->id = quest->id;
    }
    DataWrappers::Initialize(DataController::Data());
    QuestPanel::Instance()->SpawnAllQuestListeners();
    QuestPanel::Instance()->SpawnAllQuestIcons(true);
    for (int i = 0; i < 600; ++i) Frame::Step(1.0 / 60);
    WalkAllHelpers(state);
    state.counters["quests"] = double(Scenes::FindAll<QuestElement>().size());
}
BENCHMARK(FrameOfALateIsland)->Unit(benchmark::kMicrosecond);

// 40 plots, every other one ripe, 20 animals and 50 decorations.
void FrameOfALargeFarm(benchmark::State& state) {
    const Home home;
    MapState& saved = DataWrapperInfo::CurrentMap();
    for (int i = 0; i < 40; ++i) {
        DataWrapperPlant::CreateFarm({-14 + i % 10 * 2, -38 + i / 10 * 2});
        DataWrapperPlant::CreatePlant("p_06", i + 1);
        if (i % 2) saved.farmStates.back()->timeStampPlant = 1;
    }
    for (int i = 0; i < 20; ++i) DataWrapperAnimal::CreateAnimal("a_03", {-14 + i % 7 * 3, -30 + i / 7 * 3})->timeStampFeed = i % 2;
    for (int i = 0; i < 50; ++i) DataWrapperDecoration::CreateDecoration(i % 10 ? "d_01" : "d_05", {-14 + i % 20, -21 + i / 20}, false);
    Scenes::FindFirst<SavedFarm>()->PlaceOn(*MapManager::Instance());
    for (int i = 0; i < 600; ++i) Frame::Step(1.0 / 60);
    for (auto _ : state) Frame::Step(1.0 / 60);
    state.counters["things"] = double(Scenes::FindAll<FarmObject>().size());
}
BENCHMARK(FrameOfALargeFarm)->Unit(benchmark::kMicrosecond);

// Travels to another island, full of water, light and animals, and zooms out.
struct Voyage : Home {
    explicit Voyage(std::int64_t island) {
        KeepSideQuestsQuiet(int(island));
        Travel::GoToMap(int(island));
        for (int i = 0; i < 600; ++i) Frame::Step(1.0 / 60);
        Scenes::FindFirst<TouchCamera>()->MoveTo({0, 0});
        Scenes::FindFirst<TouchCamera>()->SetZoom(7);
        for (int i = 0; i < 600; ++i) Frame::Step(1.0 / 60);
    }
};

void FrameOfAnotherIsland(benchmark::State& state) {
    const Voyage voyage(state.range(0));
    for (auto _ : state) Frame::Step(1.0 / 60);
}
BENCHMARK(FrameOfAnotherIsland)->DenseRange(2, 6)->Arg(103)->Unit(benchmark::kMicrosecond);

void PictureOfAnotherIsland(benchmark::State& state) { Voyage(state.range(0)).Paint(state); }
BENCHMARK(PictureOfAnotherIsland)->DenseRange(2, 6)->Arg(103)->Unit(benchmark::kMicrosecond);

// The popups with the most objects, created again each time.
template<class Popup> void Opening(benchmark::State& state, void (*show)(Popup&)) {
    const Home home;
    for (auto _ : state) {
        show(*Popup::Instance());
        Frame::Step(1.0 / 60);
        Destroy(Popup::Instance()->Object());
    }
}
#define OPENING(Popup, call) BENCHMARK_CAPTURE(Opening, Popup, +[](Popup& popup) { popup.call; })->Unit(benchmark::kMicrosecond)
OPENING(BuildingUI, Show(BuildMenu::BuyDecor));
OPENING(InventoryUI, Show());
OPENING(CraftingUI, Init("b_07"));
OPENING(UpgradeHouseUI, Init("b_02"));
OPENING(ShopPanel, Show());
OPENING(MapUIPopup, Show());
OPENING(SettingPanel, Show());
OPENING(PirateWheel, Show());

// Seen from near, and with the whole area that the player can see at once.
void PictureOfTheHomeIsland(benchmark::State& state) {
    const Home home;
    Camera::Main()->SetOrthographicSize(float(state.range(0)));
    home.Paint(state);
}
BENCHMARK(PictureOfTheHomeIsland)->Arg(4)->Arg(7)->Unit(benchmark::kMicrosecond);
}
