#include "game/catalog/ConfigController.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "tests/quests/PatientPlayer.h"
#include "tests/support/RunTest.h"

using QuestsTest = RunTest;

TEST_F(QuestsTest, EveryQuestCanBeDoneWithWhatIsWithinReachWhenItAppears) {
    ConfigController().Initialize();
    PatientPlayer player;
    std::set<std::string> done;
    auto open = ConfigWrapperQuest::GetAllQuest();
    std::ranges::stable_sort(open, {}, [](const auto& quest) { return quest->unlockLevel; });
    while (!open.empty()) {
        const auto next = std::ranges::find_if(open, [&](const auto& quest) {
            return std::ranges::all_of(quest->previous, [&](const std::string& id) { return done.contains(id); });
        });
        ASSERT_NE(next, open.end()) << open.front()->id << " never appears";
        const auto missing = player.Do(**next);
        ASSERT_FALSE(missing) << (*next)->id << " needs " << *missing;
        done.insert((*next)->id);
        open.erase(next);
    }

    // Where nothing grows back before the last quest is done, there must be more than the quests ask for.
    for (const auto& [item, count] : player.Spent()) {
        const auto island = ConfigWrapperMap::GetMapDataById(ConfigWrapperItem::GetMapSpecific(item));
        if (ConfigWrapperItem::GetCraftableItem(item)) continue;
        if (island && !island->finalQuest.empty()) EXPECT_GT(player.Stock(island->mapId, item), count) << item;
    }
}
