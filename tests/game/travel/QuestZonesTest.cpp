// Quest flags must stand where no other object intercepts taps on the ground.
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/island/ITouchableGridObject.h"
#include "game/quests/main/QuestZoneComplete.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "tests/support/Abroad.h"

namespace {
class QuestZonesTest : public Abroad<GameTest>, public testing::WithParamInterface<int> {};
INSTANTIATE_TEST_SUITE_P(, QuestZonesTest, testing::Values(1, 2, 3, 4, 5, 6, 103), testing::PrintToStringParamName());

TEST_P(QuestZonesTest, OnlyTappableObjectsCoverQuestZones) {
    const int island = GetParam();
    StartGameAt({.level = 23});
    if (island != 1) SailTo(island);
    const auto zones = Scenes::FindAll<QuestZoneComplete>(true);
    for (const Handle<QuestZoneComplete>& zone : zones) {
        SCOPED_TRACE(zone->Object().name);
        Camera::Main()->Object().SetPosition(Vector3(zone->Object().Position().XY(), -10));
        Step();
        TapAt(Camera::Main()->WorldToScreen(zone->Object().Position()));
        for (const Handle<Collider>& hit : TouchInputHelper::GetAllRaycastHit(true))
            EXPECT_TRUE(hit->Object().GetInParents<ITouchableGridObject>())
                << hit->Object().name << " covers the quest zone and blocks taps";
    }
}
}
