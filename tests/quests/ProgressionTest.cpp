// Checks in the catalogues that the game keeps progressing from the first level to the last.
#include "game/catalog/ConfigController.h"
#include "game/catalog/island/ConfigWrapperAnimal.h"
#include "game/catalog/island/ConfigWrapperBridge.h"
#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/catalog/island/ConfigWrapperDecoration.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/quests/ConfigWrapperDialog.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/save/player/CharacterName.h"
#include "runtime/base/Strings.h"
#include "tests/quests/PaperGame.h"
#include "tests/support/RunTest.h"

namespace {
using Constants::ID::ENERGY_ID;
using Constants::ID::GEM_ID;

int Amount(const std::vector<CountObject>& items, std::string_view id) {
    const auto item = std::ranges::find(items, id, &CountObject::id);
    return item == items.end() ? 0 : item->count;
}

bool ComesAfter(const QuestData& quest, const std::string& other) {
    return std::ranges::any_of(quest.previous, [&](const std::string& before) {
        return before == other || ComesAfter(*ConfigWrapperQuest::GetQuestData(before), other);
    });
}

// Returns whether the quest only tells the player where or when the story continues. Such a quest completes itself.
bool ShowsTheWay(const QuestData& quest) { return quest.type == int(AchievementType::CompleteQuest) && quest.exp == 0; }

bool LeadsTo(int island, const QuestData& quest) {
    const auto goal = ConfigWrapperQuest::GetQuestData(quest.requirement.id);
    return quest.type == int(AchievementType::CompleteQuest) && goal && goal->mapId == island;
}

class ProgressionTest : public RunTest {
protected:
    ProgressionTest() { ConfigController().Initialize(); }

    static std::vector<std::string> AllItems() {
        std::vector<std::string> ids;
        for (const auto& item : ConfigWrapperItem::GetAllMaterialData()) ids.push_back(item->id);
        for (const auto& item : ConfigWrapperItem::GetAllToolData()) ids.push_back(item->id);
        for (const auto& item : ConfigWrapperItem::GetAllSpecialItemData()) ids.push_back(item->id);
        for (const auto& item : ConfigWrapperItem::GetAllBoosterTimeData()) ids.push_back(item->id);
        return ids;
    }

    // Returns everything that something costs. Orders and the exchange of the storehouse accept nearly every item, so they do not count.
    static std::set<std::string> AllThatIsPaidWith() {
        std::set<std::string> ids;
        const auto add = [&](const std::vector<CountObject>& costs) {
            for (const CountObject& cost : costs) ids.insert(cost.id);
        };
        for (const auto& building : ConfigWrapperBuilding::GetAllBuildings()) add(building->requirements);
        for (const auto& bridge : ConfigWrapperMap::ReadOfAllIslands<BridgeData>("ConfigBridges")) add(bridge.requirements);
        for (const auto& resource : ConfigWrapperMap::ReadOfAllIslands<ResourceData>("ConfigResources")) add(PaperGame::CostsOf(resource));
        for (const auto& decoration : ConfigWrapperDecoration::GetAllDecorationData()) add({decoration->cost});
        for (const auto& animal : ConfigWrapperAnimal::GetAllAnimals()) add({animal->requirement});
        for (const std::string& id : AllItems())
            if (const auto recipe = ConfigWrapperItem::GetCraftableItem(id)) add(recipe->requirements);
        return ids;
    }

    static bool Gives(const std::string& source, const std::string& item, const PaperGame& game) {
        if (const auto decoration = ConfigWrapperDecoration::GetDecorationData(source)) return decoration->reward.id == item;
        if (const auto building = ConfigWrapperBuilding::GetMaxBuildingData(source)) return building->reward.id == item;
        if (const auto chest = ConfigWrapperResource::GetResourceData(source); chest && !chest->randomRewards.empty())
            return std::ranges::any_of(chest->randomRewards, [&](const CountArray& set) { return Amount(set.array, item) > 0; });
        return std::ranges::any_of(ConfigWrapperMap::GetAllMapDatas(),
                                   [&](const auto& island) { return game.Island(island->mapId).Stock(item) > 0; });
    }
};
}

TEST_F(ProgressionTest, EveryLevelHasHomeQuestsAndErrands) {
    ASSERT_GE(ConfigWrapperLevel::GetMaxLevel(), 25);
    for (int level = 1; level <= ConfigWrapperLevel::GetMaxLevel(); ++level) {
        const auto& atHome = ConfigWrapperQuest::GetAllQuestByMap(Constants::HOME_ISLAND);
        EXPECT_GE(std::ranges::count(atHome, level, [](const auto& quest) { return quest->unlockLevel; }), 3) << "level " << level;
        const auto fits = [&](const auto& errand) { return errand->unlockLevel <= level && level <= errand->maxLevel; };
        EXPECT_GE(std::ranges::count_if(ConfigWrapperQuest::GetAllAutoQuest(), fits), std::min(level, 3)) << "level " << level;
    }
}

TEST_F(ProgressionTest, NumberInQuestTitleMatchesRequirement) {
    auto quests = ConfigWrapperQuest::GetAllQuest();
    std::ranges::copy(ConfigWrapperQuest::GetAllAutoQuest(), std::back_inserter(quests));
    std::erase_if(quests, [](const auto& quest) { return quest->type == int(AchievementType::CompleteQuest); });  // titles contain levels
    for (const auto& language : Strings::Languages()) {
        Strings::Select(language.code);
        for (const auto& quest : quests) {
            const std::string title = Strings::Has("name_" + quest->id) ? Strings::Get("name_" + quest->id) : "";
            const auto number = title.find_first_of("0123456789");
            if (number != std::string::npos) EXPECT_EQ(std::stoi(title.substr(number)), quest->requirement.count) << title;
        }
    }
}

TEST_F(ProgressionTest, OtherIslandsHaveFifteenToTwentyFiveQuests) {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas())
        if (island->mapId != Constants::HOME_ISLAND) {
            const auto quests = ConfigWrapperQuest::GetAllQuestByMap(island->mapId);
            EXPECT_THAT(std::ranges::count_if(quests, [](const auto& quest) { return !ShowsTheWay(*quest); }),
                        testing::AllOf(testing::Ge(15), testing::Le(25)))
                << island->mapId;
        }
}

TEST_F(ProgressionTest, HomeQuestLeadsToIslandAsSoonAsItsStoryCanStart) {
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
        if (island->mapId == Constants::HOME_ISLAND) continue;
        const QuestData& landing = *ConfigWrapperQuest::GetAllQuestByMap(island->mapId).front();
        const auto leadsThere = [&](const auto& quest) {
            return LeadsTo(island->mapId, *quest) && quest->unlockLevel == landing.unlockLevel && quest->previous == landing.previous;
        };
        EXPECT_TRUE(std::ranges::any_of(ConfigWrapperQuest::GetAllQuestByMap(Constants::HOME_ISLAND), leadsThere)) << island->mapId;
    }
}

// When the story of an island waits for a level, a dialog there says so, and a quest at home leads back as soon as the level is reached.
TEST_F(ProgressionTest, IslandStoryWaitingForLevelIsAnnouncedAndListedAtHome) {
    constexpr int firstLongIsland = 3, firstEventIsland = 100;
    const auto leadsBack = [](const QuestData& step) {
        return std::ranges::any_of(ConfigWrapperQuest::GetAllQuestByMap(Constants::HOME_ISLAND), [&](const auto& quest) {
            return quest->unlockLevel == step.unlockLevel && LeadsTo(step.mapId, *quest);
        });
    };
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        if (quest->mapId < firstLongIsland || quest->previous.size() != 1) continue;
        const auto before = ConfigWrapperQuest::GetQuestData(quest->previous.front());
        if (before->mapId != quest->mapId || before->unlockLevel == quest->unlockLevel) continue;
        EXPECT_TRUE(ShowsTheWay(*before) && !before->dialogId.empty()) << quest->id;
        if (quest->mapId < firstEventIsland) EXPECT_TRUE(leadsBack(*quest)) << quest->id;
    }
}

// This also helps older saves, for which a quest may be new.
TEST_F(ProgressionTest, QuestsForResourcesThatNeverRegrowCountEarlierHarvests) {
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        const auto resource = ConfigWrapperResource::GetResourceData(quest->requirement.id);
        if ((resource && resource->respawnRate == 0) || ConfigWrapperItem::GetSpecialItemData(quest->requirement.id))
            EXPECT_TRUE(quest->useAchievement) << quest->id;
    }
}

// The rest may have been used for something else, and resources grow back only the next day.
TEST_F(ProgressionTest, QuestsForThirdOfIslandStockCountEarlierHarvests) {
    const PaperGame game;
    const auto growsUpAgain = [](const ResourceData& resource) {
        const auto successor = ConfigWrapperResource::GetResourceData(resource.spawn);
        return successor && successor->cooldown > 0;
    };
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        const auto& [id, count] = quest->requirement;
        const auto resource = ConfigWrapperResource::GetResourceData(id);
        const int stock = resource ? game.Island(quest->mapId).Count(id) : game.Island(quest->mapId).Stock(id);
        if (stock > 0 && count * 3 >= stock && !(resource && growsUpAgain(*resource))) EXPECT_TRUE(quest->useAchievement) << quest->id;
    }
}

TEST_F(ProgressionTest, EveryItemHasSourceAndUse) {
    const PaperGame game;
    const std::set<std::string> paidWith = AllThatIsPaidWith();
    for (const std::string& id : AllItems()) {
        const auto material = ConfigWrapperItem::GetMaterialData(id);
        const auto special = ConfigWrapperItem::GetSpecialItemData(id);
        const auto sources = material ? material->createFrom : special ? special->createFrom : std::vector<std::string>();
        const auto gives = [&](const std::string& source) { return Gives(source, id, game); };
        EXPECT_TRUE(Recipe::Giving(id) || std::ranges::any_of(sources, gives)) << "nothing gives " << id;

        const auto tool = ConfigWrapperItem::GetToolData(id);
        const bool isUsedByItself = (tool && tool->reward) || ConfigWrapperItem::GetBoosterTimeData(id);
        EXPECT_TRUE(isUsedByItself || paidWith.contains(id)) << "nothing needs " << id;
    }
}

TEST_F(ProgressionTest, LevelRequirementsAndRewardsGrowAndVary) {
    for (int level = 3; level <= ConfigWrapperLevel::GetMaxLevel(); ++level) {
        SCOPED_TRACE(level);
        const auto before = ConfigWrapperLevel::GetLevelData(level - 1), now = ConfigWrapperLevel::GetLevelData(level);
        EXPECT_GT(now->expNeed, before->expNeed);
        EXPECT_NE(now->rewards.back().id, before->rewards.back().id);
        for (const std::string_view id : {ENERGY_ID, GEM_ID}) EXPECT_GE(Amount(now->rewards, id), Amount(before->rewards, id));
    }
}

TEST_F(ProgressionTest, QuestRewardsVaryAndGrow) {
    struct Stage {
        double quests = 0, exp = 0, energy = 0;
        std::set<std::string> kinds;
    };
    std::map<int, Stage> stages;  // of five levels each
    std::vector<CountObject> last;
    int alikeInARow = 0;
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        if (ShowsTheWay(*quest)) continue;
        alikeInARow = std::exchange(last, quest->rewards) == quest->rewards ? alikeInARow + 1 : 1;
        EXPECT_LE(alikeInARow, 4) << quest->id;
        Stage& stage = stages[(quest->unlockLevel - 1) / 5];
        ++stage.quests;
        stage.exp += quest->exp;
        stage.energy += Amount(quest->rewards, ENERGY_ID);
        for (const CountObject& reward : quest->rewards) stage.kinds.insert(reward.id);
    }
    for (const auto& [number, stage] : stages) {
        SCOPED_TRACE("from level " + std::to_string(number * 5 + 1));
        EXPECT_GE(stage.kinds.size(), 6u);
        if (number == 0) continue;
        const Stage& before = stages.at(number - 1);
        EXPECT_GT(stage.exp / stage.quests, before.exp / before.quests);
        EXPECT_GT(stage.energy / stage.quests, before.energy / before.quests);
    }
}

// The quest chains can be played in any order, so a dialog may refer only to quests that lead to its own quest.
TEST_F(ProgressionTest, DialogsReferOnlyToEarlierQuests) {
    struct Talk {
        const char *quest, *tellsOf, *before;
    };
    for (const auto& [quest, tellsOf, before] : {Talk{"q13_01", "the miller's answer, after the first one", "q11_01"},
                                                 {"q16_01", "the beekeeper's answer, after the first one", "q11_01"},
                                                 {"q20_01", "answers to the invitations", "q19_01"},
                                                 {"q21_01", "the pipes of the cloud machine", "q17_04"},
                                                 {"q23_01", "whom the guest house is for", "q8_09"},
                                                 {"q25_02", "Aunt Rosa's cow", "q11_01"},
                                                 {"q25_03", "the tulips", "q7_02"}})
        EXPECT_TRUE(ComesAfter(*ConfigWrapperQuest::GetQuestData(quest), before)) << quest << " mentions " << tellsOf;
}

TEST_F(ProgressionTest, NoHelperSpeaksBeforeJoining) {
    using enum CharacterName;
    const std::map<CharacterName, int> joinsAtLevel{{Peter, 1}, {Sandra, 4}, {Grayson, 15}, {Edwin, 20}};
    const std::map<CharacterName, std::string> joinsByQuest{{Zach, "q7_02"}, {August, "q_6_7"}, {Nylah, "q_6_15"}};
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        if (quest->dialogId.empty()) continue;
        for (const DialogData& line : ConfigWrapperDialog::GetDialogById(quest->dialogId)) {
            const auto speaker = CharacterName(line.characterId);
            EXPECT_TRUE(joinsAtLevel.contains(speaker) ? quest->unlockLevel >= joinsAtLevel.at(speaker)
                                                       : ComesAfter(*quest, joinsByQuest.at(speaker)))
                << line.dialogTranslationKey;
        }
    }
}
