/*
 * Lists the texts and how each is checked. An entry joins a path, in which a part may end with *,
 * to a function that gets the record checker, the shared Names and the parsed text. Plain record
 * types use ListOf or One; the named functions add rules that a type cannot express, such as
 * rising points or complete groups. TextKind::Fits compares a real path with an entry, and
 * TextKind::All joins the list here with that of the minigames. References between texts go
 * through Names, so they do not depend on the order of reading.
 */
#include "TextKinds.h"

#include "AlbumChecks.h"
#include "FarmChecks.h"
#include "GardenChecks.h"
#include "LiveopsChecks.h"
#include "MinigameChecks.h"
#include "OfferChecks.h"
#include "TradeChecks.h"
#include "backend/VyrSettings.h"
#include "game/catalog/MapRemoteConfig.h"
#include "game/catalog/PartnerSettings.h"
#include "game/catalog/events/CardCollectionConfig.h"
#include "game/catalog/events/ConfigEventSetting.h"
#include "game/catalog/events/MiniEventConfig.h"
#include "game/catalog/island/ZoneConfig.h"
#include "game/catalog/items/LighthouseReward.h"
#include "game/catalog/offers/AdsConfig.h"
#include "game/catalog/offers/AdsRelaxConfig.h"
#include "game/catalog/offers/FlashEnergyGemPack.h"
#include "game/catalog/offers/FriendGiftData.h"
#include "game/catalog/offers/GemToEnergy.h"
#include "game/catalog/offers/PlayerClassifyData.h"
#include "game/catalog/offers/SaleConfig.h"
#include "game/catalog/quests/DailyQuestKindData.h"
#include "game/catalog/quests/DecorQuestData.h"
#include "game/catalog/quests/DialogData.h"
#include "game/catalog/quests/SideQuestMapData.h"
#include "game/core/Contains.h"
#include "game/core/QenMessageType.h"
#include "game/core/RemoteSettings.h"
#include "game/save/offers/DataWrapperProgressEnergy.h"
#include "runtime/base/Text.h"

namespace {
template<class T> TextKind ListOf(std::string path) {
    // The Names parameter stays unused, since RecordCheck holds its own reference and passes on
    // names as it walks.
    return {std::move(path), [](RecordCheck& check, Names&, const Json& json) { check.CheckList<T>(json); }};
}
template<class T> TextKind One(std::string path) {
    return {std::move(path), [](RecordCheck& check, Names&, const Json& json) { check.CheckRecord<T>(json); }};
}
// A text without checks, because its reader parses it in its own way.
TextKind Free(std::string path) {
    return {std::move(path), [](RecordCheck&, Names&, const Json&) {}};
}

// The popup for building levels and bridges has four cards for their requirements.
template<class T> void CheckPaidInRows(RecordCheck& check, Names&, const Json& json) {
    constexpr std::size_t cards = 4;
    check.CheckList<T>(json);
    for (const Json& record : json.Items()) {
        const std::size_t rows = record["requirements"].Items().size();
        // A bridge needs requirements in any case. A building may have an empty list at level 1,
        // but from level 2 on it needs at least one item. The upper limit holds for both, level 1
        // included.
        const bool isPaid = std::is_same_v<T, BridgeData> || record["level"].AsInt() > 1;  // some buildings have level 1 from the start
        if (rows > cards || (rows == 0 && isPaid)) check.Complain(record, "requirements needs one to four items");
    }
}

// The popup shows a row for each value that changes with a level, and each row needs its own label.
void CheckBuildings(RecordCheck& check, Names& names, const Json& json) {
    CheckPaidInRows<BuildingData>(check, names, json);
    const Json* before = nullptr;
    for (const Json& level : json.Items()) {
        // Must run before the continue below: last becomes the record before this one, and before
        // points to this one for the next round.
        const Json* last = std::exchange(before, &level);
        const std::string id = level["id"].AsText();
        // Compares only neighbours with the same id, so the levels of a building must stand
        // together. The first record of a building has nothing to compare with.
        if (!last || (*last)["id"].AsText() != id) continue;
        // Counts changed values, not their position in the list. If level 2 of b_02 changes
        // baseEnergy and storage, des_stat_b_02_1 and des_stat_b_02_2 are needed. If level 3
        // changes storage alone, des_stat_b_02_1 is enough for it.
        int row = 0;
        for (const char* stat :
             {"canCraft", "baseEnergy", "storage", "maxFood", "reward", "craftTimeReduceRate", "craftRate", "cooldownTime"})
            if (level[stat].ToText() != (*last)[stat].ToText())
                names.Need({"string"}, "des_stat_" + id + "_" + std::to_string(++row), check.PlaceOf(level));
    }
}

void CheckTools(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<ToolData>(json);
    // Follows the lighthouse recipes alone; other recipes may stand between them with any level.
    std::int64_t lighthouseLevel = 0;
    for (const Json& tool : json.Items()) {
        const std::string id = tool["id"].AsText();
        if (tool["requirements"].Items().size() > 3) check.Complain(tool, "a recipe has room for three ingredients");
        if (id == "t_69") names.Need({"resource"}, tool["reward"]["id"].AsText(), check.PlaceOf(tool));
        if (!id.starts_with("t_lh")) continue;
        if (tool["reward"]["id"].AsText() != "lighthouse") check.Complain(tool, "a lighthouse recipe must give lighthouse points");
        // exchange stores the new level and returns the one before. Equal levels pass: 3, 5, 5 is
        // sorted, and a 4 after them is reported.
        if (std::exchange(lighthouseLevel, tool["unlockLevel"].AsInt()) > tool["unlockLevel"].AsInt())
            check.Complain(tool, "lighthouse recipes must be sorted by unlockLevel");
    }
}

void CheckLighthouse(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<LighthouseReward>(json);
    // Makes the points a currency, so that a reference to them finds a definition, for example
    // from the items of a pack.
    names.Define("currency", "lighthouse", check.PlaceOf(json));
    if (json["milestones"].Items().empty()) check.Complain(json, "the lighthouse needs milestones");
    std::int64_t points = 0;
    // The count starts from 0, so the first milestone needs at least 1 point. Equal points are a
    // mistake here: after 10, another 10 is reported, 11 is not.
    for (const Json& milestone : json["milestones"].Items())
        if (std::exchange(points, milestone["point"].AsInt()) >= milestone["point"].AsInt())
            check.Complain(milestone, "each milestone needs more points than the one before it");
}

// If a class of players had no rules for an ad placement, those players would get only one video a day there.
void CheckPlacements(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<AdsSettings>(json);
    // Empty until the first record has been read, which then sets the standard. The optional can
    // tell "no record yet" from a first record without placements.
    std::optional<std::set<std::string>> ofFirstClass;
    for (const Json& rules : json.Items()) {
        std::set<std::string> placements;
        for (const Json& setting : rules["adsSettings"].Items()) {
            placements.insert(setting["adsName"].AsText());
            // Only the first record defines the placements. The others should repeat the same
            // names, and defining them again would be reported as a duplicate.
            if (!ofFirstClass) names.Define("placement", setting["adsName"].AsText(), check.PlaceOf(setting));
        }
        if (!ofFirstClass) ofFirstClass = placements;
        // Sets are compared, so the order of the settings does not matter, and missing and
        // additional placements are both found.
        if (placements != *ofFirstClass) check.Complain(rules, "every class of players needs the same placements");
    }
}
void CheckRelaxLadders(RecordCheck& check, Names&, const Json& json) {
    check.CheckList<AdsRelaxConfig>(json);
    for (const Json& ladder : json.Items())
        if (ladder["rewards"].Items().size() != AdsRelaxConfig::stepCount) check.Complain(ladder, "a ladder needs exactly 20 rewards");
}

// Checks the additional names of sprites.
void CheckDuplicates(RecordCheck& check, Names& names, const Json& json) {
    for (const Json& pair : json.Items()) {
        // The additional name counts as a sprite for references from elsewhere, while its source
        // must exist too. As references wait until the end, the source may be defined later.
        names.Define("sprite", pair["duplicateAssetKey"].AsText(), check.PlaceOf(pair));
        names.Need({"sprite"}, pair["sourceKey"].AsText(), check.PlaceOf(pair));
    }
}

void CheckLevelBundles(RecordCheck& check, Names& names, const Json& json) {
    // Define itself reports two entries with the same bundleTag. No record type is compared, so
    // the other members stay unchecked.
    for (const Json& entry : json.Items())
        names.Define("entry in level_bundle_data for", entry["bundleTag"].AsText(), check.PlaceOf(entry));
}

// Each group except the last needs a quest without conditions, so that every player gets one from it every day.
void CheckDailyQuestKinds(RecordCheck& check, Names& names, const Json& json) {
    check.CheckList<DailyQuestKindData>(json);
    std::set<std::string_view> messages;
    // Takes the permitted names from the enum itself, so a new message type is accepted here
    // without a change.
    EnumNames<QenMessageType>::Each([&](std::string_view name, QenMessageType) { messages.insert(name); });
    // Collects the groups that have a quest with neither unlockLevel nor unlockQuest. One such
    // quest is enough for its group.
    std::set<std::int64_t> groupsForAll;
    for (const Json& kind : json.Items()) {
        const std::string id = kind["id"].AsText();
        const std::int64_t group = kind["groupId"].AsInt();
        // The id leads to three things that must exist: the daily quest, its string and its icon.
        // For an id x, these are x, des_x and Icons/x.png.
        names.Need({"daily quest"}, id, check.PlaceOf(kind));
        names.Need({"string"}, "des_" + id, check.PlaceOf(kind));
        names.Need({"sprite"}, "Icons/" + id + ".png", check.PlaceOf(kind));
        if (!Contains(DailyQuestKindData::kinds, kind["kind"].AsText()))
            check.Complain(kind, "unknown kind \"" + kind["kind"].AsText() + '"');
        if (!messages.contains(kind["messageType"].AsText()))
            check.Complain(kind, "unknown messageType \"" + kind["messageType"].AsText() + '"');
        if (group < 1 || group > DailyQuestKindData::groups) check.Complain(kind, "groupId must be 1 to 5");
        if (kind["unlockLevel"].IsNull() && kind["unlockQuest"].IsNull()) groupsForAll.insert(group);
    }
    // Stops before the last group, which may consist of quests with conditions alone. An earlier
    // group without any quest is reported as well, since nothing put it in the set.
    for (int group = 1; group < DailyQuestKindData::groups; ++group)
        if (!groupsForAll.contains(group)) check.Complain(json, "group " + std::to_string(group) + " needs a quest without conditions");
}

// Side quests can be written before their island exists. The icon of their points counts as a currency.
void CheckSideQuests(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<SideQuestMapData>(json);
    // Starts at 1, so a first milestone with 0 points is reported. Unlike in the lighthouse, equal
    // points pass: 1, 5, 5 is accepted, while 1, 5, 3 is reported at the 3.
    std::int64_t before = 1;
    for (const Json& milestone : json["milestones"].Items()) {
        if (const std::int64_t points = milestone["point"].AsInt(); points < std::exchange(before, points))
            check.Complain(milestone, "point must be at least 1, and not less than in the milestone before");
        for (const Json& reward : {milestone["rewardNormal"], milestone["rewardPremium"]})
            if (reward["hasDescription"].AsBool()) names.Need({"string"}, "des_" + reward["id"].AsText(), check.PlaceOf(reward));
    }
    // A second text with the same mapId is reported as a duplicate. For the mapId 4, the currency
    // below is sq_4_icon.
    names.Define("planned island", json["mapId"].AsText(), check.PlaceOf(json["mapId"]));
    names.Define("currency", "sq_" + json["mapId"].AsText() + "_icon", check.PlaceOf(json["mapId"]));
}
}

static std::vector<TextKind> TextsOfTheIslands() {
    // The order matters where two entries fit the same path: Config/ConfigLiveops/liveops_dice_1
    // fits both liveops_dice* and liveops_*. The special patterns stand before the general one, so
    // a search from the top meets them first. Keep it so when adding an entry: a new special event
    // belongs above liveops_*.
    return {
        ListOf<MapData>("Config/ConfigMapDatas"),
        {"Map_*/Configs/ConfigBridges", CheckPaidInRows<BridgeData>},
        {"Map_*/Configs/ConfigBuildings", CheckBuildings},
        ListOf<MaterialData>("Map_*/Configs/ConfigMaterials"),
        ListOf<SpecialItemData>("Map_*/Configs/ConfigSpecials"),
        {"Map_*/Configs/ConfigTools", CheckTools},
        ListOf<ResourceData>("Map_*/Configs/ConfigResources"),
        ListOf<QuestData>("Map_*/Configs/ConfigQuests"),
        One<ZoneConfig>("Map_*/Configs/ZoneConfig_*"),
        {"Config/ConfigDecorations", CheckDecorations},
        {"Config/ConfigAnimals", CheckAnimals},
        {"Config/ConfigPlants", CheckPlants},
        ListOf<BoosterTimeData>("Config/ConfigBoosterTime"),
        ListOf<PickBoxData>("Config/ConfigPickBox"),
        ListOf<ResourceAdsData>("Config/ConfigResourceAds"),
        ListOf<LevelData>("Config/ConfigLevels"),
        {"Config/ConfigLighthouseReward", CheckLighthouse},
        {"Config/ConfigOrderSources", CheckOrderSources},

        ListOf<AutoQuestData>("Config/ConfigAutoQuests"),
        One<DailyQuestWrapper>("Config/ConfigDailyQuests"),
        {"DailyQuestKinds", CheckDailyQuestKinds},
        ListOf<CountObject>("Config/ConfigDailyQuestRewards"),
        ListOf<DecorQuestData>("Config/ConfigDecorQuests"),
        ListOf<DecorQuestLevelReward>("Config/ConfigDecorQuestLevelReward"),
        ListOf<DialogWrapper>("Dialogs/*"),
        {"SideQuest/side_quest_*", CheckSideQuests},

        {"Config/EventGarden", CheckGardens},
        {"Config/GardenLooks", CheckGardenLooks},
        {"ActiveGardenEvent", CheckGardenOrder},
        ListOf<MiniEventLoop>("Config/ConfigMiniEventLoop"),
        {"Config/ConfigMiniEvent", CheckMiniEvents},
        ListOf<ConfigEventSetting>("Config/ConfigEventSetting"),
        {"Config/ConfigCardCollection", CheckAlbum},
        ListOf<ConfigAlbumDialog>("Config/ConfigAlbumDialog"),
        // During an album, these replace the texts outside of "Card/".
        ListOf<CountObject>("Config/Card/ConfigDailyQuestRewards"),
        {"Config/Card/ConfigOrderSources", CheckAlbumOrders},
        {"Config/Card/ConfigAdsRelax", CheckRelaxLadders},
        {"Config/ConfigLiveops/Card/liveops_dice", CheckDiceBoard},
        {"Config/ConfigLiveops/Card/liveops_*", CheckAlbumLadder},
        {"Config/ConfigLoopLiveops", CheckEventLines},
        {"Config/ConfigLiveops/liveops_ranking_exp", CheckRanking},
        {"Config/ConfigLiveops/liveops_leaderboard_level", CheckLevelLeaderboard},
        {"Config/ConfigLiveops/liveops_dice*", CheckDiceBoard},
        {"Config/ConfigLiveops/liveops_*", CheckMilestoneEvent},  // all other events have a series of milestones
        {"RankingExpBotData", CheckRacers},
        {"LiveopsLeaderboardFakeBots", CheckRivals},
        ListOf<int>("Config/MapEventConfig"),

        ListOf<GemToEnergy>("Config/ConfigEnergyPacks"),
        {"Config/ConfigAdsRelax", CheckRelaxLadders},
        ListOf<SaleConfig>("Config/ConfigSale"),
        ListOf<SaleEventConfig>("Config/ConfigSaleEvent"),
        {"ConfigSaleConversion", CheckConversionSale},
        ListOf<FlashEnergyGemPack>("Config/ConfigFlashEnergyGem"),
        {"Config/ConfigGrowthPack*", CheckGrowthFund},
        One<FriendGiftData>("friend_gift_data"),
        {"ConfigSaleDeepSea", CheckDeepSea},
        {"piggy_bank", CheckPiggyBank},
        {"Config/ConfigDailyReward", CheckCalendar},
        {"PirateWheelData", CheckWheel},
        One<ProgressEnergyConfig>("Config/ConfigProgressEnergy"),
        ListOf<ConfigSellMaterial>("Config/ConfigSellMaterial"),
        ListOf<ConfigTicketAds>("Config/ConfigTicketAds"),
        {"iap_packs", CheckPacks},
        {"iap_tiers", CheckTiers},

        One<PlayerClassifyData>("player_classify_data"),
        {"ad_reward_settings", CheckPlacements},
        ListOf<AdsFullCondition>("ad_full_settings"),
        ListOf<AdsRewardValue>("ads_reward"),
        One<RateConfig>("rate_configs"),

        ListOf<AdsConfig>("Config/ConfigAdsUnlockLevel"),
        ListOf<CountObject>("reward_ads_full"),
        ListOf<PTrackingItem>("p-tracking"),
        One<AdjustSettings>("AdjustSettings"),
        One<ApplovinSettingData>("ApplovinSettingData"),
        One<GoogleMobileAdsInfo>("googleMobileAds"),
        One<FacebookSettings>("FacebookSettings"),
        One<VyrSettings>("VyrSettings"),
        {"DuplicateAssetKey", CheckDuplicates},
        ListOf<std::string>("funnel_order"),
        Free("GeneralValueConfig"),
        Free("build_version"),
        Free("bundle_active"),
        {"level_bundle_data", CheckLevelBundles},
    };
}

const std::vector<TextKind>& TextKind::All() {
    // Built once, on the first call, and not changed afterwards, so references to the entries stay
    // valid. The minigames' texts follow after the patterns above.
    static const std::vector<TextKind> kinds = [] {
        std::vector<TextKind> all = TextsOfTheIslands();
        std::ranges::move(MinigameTexts(), std::back_inserter(all));
        return all;
    }();
    return kinds;
}

bool TextKind::Fits(std::string_view text) const {
    const std::vector<std::string> wanted = Split(path, '/'), parts = Split(text, '/');
    return wanted.size() == parts.size() && std::ranges::equal(wanted, parts, [](std::string_view pattern, std::string_view part) {
               return pattern.ends_with('*') ? part.starts_with(pattern.substr(0, pattern.size() - 1)) : pattern == part;
           });
}
