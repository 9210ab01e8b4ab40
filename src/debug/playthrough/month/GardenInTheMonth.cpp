// The gardens. The player places every object that they can pay for, and claims the centrepiece of a full garden.
#include "debug/playthrough/month/Month.h"
#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/core/Contains.h"
#include "game/events/garden/GardenRun.h"
#include "game/save/DataController.h"

namespace {
// Returns the index of the first object that the player can pay for.
std::optional<int> Affordable(const GardenEventState& run) {
    const auto& objects = ConfigWrapperEventGarden::GetEventConfig(run.id)->garden;
    for (int i = 0; i < int(objects.size()); ++i)
        if (run.currentPoint >= objects[std::size_t(i)].price && !GardenRun::IsBought(objects[std::size_t(i)].id, run.id)) return i;
    return {};
}

Routine MakeGarden() {
    while (GardenRun::HasTime(GardenRun::Active())) {
        const auto card = Affordable(*GardenRun::Active());
        if (!card) break;
        const int before = GardenRun::Active()->currentPoint;
        co_await Month::Tap("LowerStrip/Garden");
        co_await Month::Tap("Main/Objects/Row/Element[" + std::to_string(*card + 1) + "]");
        co_await Month::Tap("MoveObjectUI/Panel/Yes");
        co_await Month::CloseAllWindows();
        if (GardenRun::Active() && GardenRun::Active()->currentPoint == before) break;
    }
    if (!GardenRun::IsGoingOn(GardenRun::Active()) || GardenRun::PageOf(*GardenRun::Active()) != GardenRun::Page::FinalReward) co_return;
    co_await Month::Tap("LowerStrip/Garden");
    co_await Month::Tap("FinalReward/Claim");
    co_await Month::Tap("RewardPanel/Panel/Collect");
    co_await Month::Tap("MoveObjectUI/Panel/Yes");
}

std::string MissingGardens() {
    std::string missing;
    for (const auto& garden : ConfigWrapperEventGarden::GetAllEvent())
        if (!Contains(DataController::Data().finishedGardenEvents, garden->id)) missing += " " + std::to_string(garden->id);
    return missing.empty() ? "" : "not finished:" + missing;
}

std::string LessonOfGarden() {
    const auto& garden = GardenRun::Active();
    return GardenRun::HasTime(garden) ? GardenRun::TutorialOf(garden->id) : "";
}

std::string Garden() {
    const auto& garden = GardenRun::Active();
    return GardenRun::HasTime(garden) ? std::to_string(garden->currentPoint) + " points until " + std::to_string(garden->endTimeStamp) : "";
}

const SimulatedFeature gardener(
    {.name = "gardens", .visit = &MakeGarden, .missing = &MissingGardens, .news = &LessonOfGarden, .holds = &Garden});
}
