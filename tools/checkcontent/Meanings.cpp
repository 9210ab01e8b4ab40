#include "Meanings.h"

#include "game/core/Constants.h"

namespace {
const std::map<std::string_view, std::string_view> definitions = {
    {"MapData.mapId", "island"},
    {"BridgeData.id", "bridge"},
    {"MaterialData.id", "item"},
    {"ToolData.id", "item"},
    {"SpecialItemData.id", "item"},
    {"BoosterTimeData.id", "item"},
    {"PickBoxData.id", "item"},
    {"ResourceData.id", "resource"},
    {"DecorationData.id", "decoration"},
    {"AnimalData.id", "animal"},
    {"PlantData.id", "plant"},
    {"QuestData.id", "quest"},
    {"AutoQuestData.id", "quest"},
    {"DailyQuestData.id", "daily quest"},
    {"DecorQuestData.id", "decor quest"},
    {"DialogWrapper.id", "dialog"},
    {"LevelData.level", "level"},
    {"OrderSourceData.id", "order board"},
    {"OrderData.id", "order"},
    {"OrderRewardData.id", "order reward"},
    {"GemToEnergy.id", "gem offer"},
    {"EventGarden.id", "garden event"},
    {"MiniEventConfig.id", "mini event"},
    {"ConfigEventSetting.eventName", "minigame event"},
    {"LiveopsLine.lineId", "event line"},
    {"MilestoneEventConfig.eventId", "line event"},
    {"LiveopsRankingExpConfig.eventId", "line event"},

    // In scenes and templates.
    {"object.template", "object with the template"},
    {"tutorials.id", "tutorial"},
    {"RemoteIconSpawner.iconAddress", "icon in the HUD"},
};

// By type and member, or only by the member.
const std::map<std::string_view, Names::Kinds> references = {
    {"mapId", {"island", "planned island"}},
    {"unlockQuest", {"quest"}},
    {"unlockRewardQuest", {"quest"}},
    {"finalQuest", {"quest"}},
    {"lastHiddenQuest", {"quest"}},
    {"autoComplete", {"quest"}},
    {"previous", {"quest"}},
    {"questId", {"quest"}},
    {"questID", {"quest"}},
    {"quest_id", {"quest"}},
    {"QuestRequirement.questId", {"decor quest"}},
    {"startQuests", {"daily quest"}},
    {"dialogId", {"dialog"}},
    {"finalGardenObjectDialog", {"dialog"}},
    {"finalGardenObject", {"place in the garden"}},
    {"GardenObjectConfig.id", {"place in the garden"}},
    {"dialogTranslationKey", {"string"}},
    {"canCraft", {"item"}},
    {"createFrom", {"resource", "plant", "animal", "decoration", "building", "order board", "item"}},
    {"spawn", {"resource"}},
    {"AdsConfig.adsName", {"placement"}},
    {"AdsRewardValue.adsName", {"placement"}},
    {"ResourceAdsData.id", {"resource", "pack"}},
    {"priceId", {"currency"}},
    {"CountObject.id", {"item", "currency", "decoration", "animal", "resource", "garden reward"}},
    {"DecorQuestDataStep.id", {"item", "currency", "resource", "building"}},
    {"SideQuestRewardData.id", {"item", "currency", "decoration", "animal"}},
    {"ConfigSellMaterial.id", {"item"}},
    {"MiniEventLoop.id", {"mini event"}},
    {"LiveopsDelay.id", {"line event"}},
    {"RewardAny.id", {"item", "currency", "decoration", "gem offer", "minigame piece"}},
    {"CountStruct.id", {"item", "currency", "decoration", "gem offer", "minigame piece"}},
    {"SmashPrize.id", {"item", "currency", "decoration", "gem offer", "minigame piece"}},
    {"SaleConfig.salePackName", {"pack"}},
    {"premiumPackName", {"pack"}},
    {"packName", {"pack"}},

    // In scenes and templates.
    {"template", {"template"}},
    {"iconAddress", {"template"}},
    {"sprite", {"sprite"}},
    {"Text.key", {"string"}},
    {"clip", {"sound"}},
    {"music", {"sound"}},
    {"motion", {"motion"}},
    {"buildingId", {"building"}},
    {"buildingIdRequire", {"building"}},
    {"CleanUpBuilding.id", {"building"}},
    {"rewardItemId", {"item", "currency", "decoration"}},
};

constexpr Meanings::Look looks[] = {
    {"item", "sprite", "Icons/{0}.png"},
    {"item", "string", "name_{0}"},
    {"item", "string", "des_{0}"},
    {"dish", "sprite", "Gameplay/{0}.png"},  // served on the table
    {"currency", "sprite", "Icons/{0}.png"},
    {"decoration", "sprite", "Icons/{0}.png"},
    {"decoration", "sprite", "Gameplay/{0}.png"},
    {"decoration", "string", "name_{0}"},
    {"minigame piece", "sprite", "Icons/{0}.png"},
    {"minigame piece", "string", "name_{0}"},
    {"animal", "sprite", "Icons/{0}.png"},
    {"animal", "sprite", "Gameplay/{0}.png"},
    {"animal", "string", "name_{0}"},
    {"plant", "sprite", "Icons/{0}.png"},
    {"plant", "string", "name_{0}"},
    {"resource", "sprite", "Icons/{0}.png"},
    {"resource", "sprite", "Gameplay/{0}.png"},
    {"resource", "string", "name_{0}"},
    {"building", "string", "name_{0}"},
    {"building", "template", "objects/{0}"},
    {"building", "sprite", "Icons/{0}x0.png"},  // its construction site
    {"building", "sprite", "Gameplay/{0}x0.png"},
    {"building level", "sprite", "Icons/{0}.png"},
    {"building level", "sprite", "Gameplay/{0}.png"},
    {"bridge", "sprite", "Icons/{0}.png"},
    {"bridge", "string", "name_{0}"},
    {"bridge", "string", "des_{0}"},
    {"island", "string", "name_island_{0}"},
    {"gem offer", "sprite", "Icons/{0}.png"},
};
}

std::string_view Meanings::Defines(std::string_view type, std::string_view member) {
    const auto found = definitions.find(std::string(type) + "." + std::string(member));
    return found == definitions.end() ? "" : found->second;
}

const Names::Kinds& Meanings::RefersTo(std::string_view type, std::string_view member) {
    static const Names::Kinds none;
    auto found = references.find(std::string(type) + "." + std::string(member));
    if (found == references.end()) found = references.find(member);
    return found == references.end() ? none : found->second;
}

const Names::Kinds& Meanings::QuestTarget(int type) {
    static const Names::Kinds none, targets[] = {
                                        {"resource", "building", "decoration", "target"},  // harvested
                                        {"item", "currency", "decoration"},                // received
                                        {"building", "bridge", "animal", "plant"},         // built
                                        {"item", "order board", "animal", "plant"},        // crafted, fed, sown, traded
                                        {"item", "currency"},                              // used up
                                        {"quest"},                                         // its own zone reached
                                        {"decoration"},                                    // put up
                                        {"quest"},                                         // completed
                                    };
    return type >= 0 && type < int(std::size(targets)) ? targets[type] : none;
}

std::span<const Meanings::Look> Meanings::Looks() { return looks; }

void Meanings::DefineBuiltIn(Names& names) {
    using namespace Constants::ID;
    for (const std::string_view currency :
         {ENERGY_ID, GEM_ID, AD_ID, COIN_ID, GIFT_ID, TICKET_ADS_ID, GARDEN_POINT_ID, EXP_ID, TRIBAL_ORDER_POINT_ID, BOX_TOOL_RANDOM_PREFIX,
          std::string_view("ss_994"), std::string_view("ss_995"), std::string_view("ss_997"), std::string_view("ss_998"),
          std::string_view("decor_quest_exp")})
        names.Define("currency", currency, {});
    for (const std::string_view target : {HIDDEN_QUEST_ID, std::string_view("r_any"), std::string_view("pirate_wheel")})
        names.Define("target", target, {});
}
