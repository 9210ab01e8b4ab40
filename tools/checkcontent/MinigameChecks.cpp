#include "MinigameChecks.h"

#include "minigames/brickbreak/BrickConfig.h"
#include "minigames/eggminer/MinerConfig.h"
#include "minigames/merge/MergeConfig.h"
#include "minigames/smash/SmashConfig.h"

namespace {
template<class T> void HoldAgainst(RecordCheck& check, const Json& json, const std::function<void(const T&)>& rules) {
    try {
        T record;
        ReadJson(json, record);
        rules(record);
    } catch (const std::exception& error) {
        check.Complain(json, error.what());
    }
}

template<class T> void CheckByRules(RecordCheck& check, const Json& json, const std::function<void(const T&)>& rules) {
    check.CheckRecord<T>(json);
    HoldAgainst<T>(check, json, rules);
}

template<class T> void CheckByRules(RecordCheck& check, const Json& json, const SmashRules::Subject& subject) {
    CheckByRules<T>(check, json, [&](const T& record) { SmashRules::Check(record, subject); });
}

void CheckRewards(RecordCheck& check, Names& names, const Json& json, const SmashRules::Subject& subject) {
    for (const std::string_view own : {subject.tool, subject.find}) names.Define("minigame piece", std::string(own), check.PlaceOf(json));
    CheckByRules<ConfigSmashRewards>(check, json, subject);
}
}

void CheckSmashRewards(RecordCheck& check, Names& names, const Json& json) { CheckRewards(check, names, json, SmashRules::eggs); }
void CheckPearlRewards(RecordCheck& check, Names& names, const Json& json) { CheckRewards(check, names, json, SmashRules::shells); }
void CheckSmashAlbumRewards(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<ConfigSmashRewards>(check, json, SmashRules::eggs);
}
void CheckPearlAlbumRewards(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<ConfigSmashRewards>(check, json, SmashRules::shells);
}
void CheckSmashLayouts(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<ConfigSmashEntityByMiilestones>(check, json, SmashRules::eggs);
}
void CheckPearlLayouts(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<ConfigSmashEntityByMiilestones>(check, json, SmashRules::shells);
}

void CheckMergePieces(RecordCheck& check, Names& names, const Json& json) {
    CheckByRules<Merge::ConfigMergeEntity>(check, json, [](const auto& record) { Merge::Check(record); });
    // "ConfigMergeFarmEntity": its pictures are "MergeFarmEntity.png[Main_1]", its texts end in "_merge_farm".
    std::string edition = std::filesystem::path(check.PlaceOf(json).file).stem().string();
    edition = edition.substr(std::string_view("ConfigMerge").size());
    edition.resize(edition.size() - std::string_view("Entity").size());
    for (const Json& entity : json["entities"].Items()) {
        const Place place = check.PlaceOf(entity);
        const bool isMain = entity["typeId"].AsInt() == int(Merge::EntityEnum::Main);
        const std::string type(NameOfValue(Merge::EntityEnum(entity["typeId"].AsInt()))), piece = type + "_" + entity["level"].AsText();
        const std::string suffix = isMain ? "_merge_" + ToLower(edition) : "";
        if (edition == "Valentine") names.Define("minigame piece", piece, place);  // all editions have the same
        names.Need({"sprite"}, "Merge" + edition + "Entity.png[" + piece + "]", place);
        names.Need({"string"}, "name_" + piece + suffix, place);
        names.Need({"string"}, "des_" + piece + suffix, place);
        names.Need({"string"}, "des_source_" + type + suffix, place);
        if (isMain && entity["level"].AsInt() > 1) names.Need({"string"}, "des_story_" + piece + suffix, place);
    }
}
void CheckMergeRewards(RecordCheck& check, Names&, const Json& json) {
    constexpr int levels = 12;
    Merge::ConfigMergeEntity chain;
    for (int level = 1; level <= levels; ++level) chain.entities.push_back({0, level, {}, {}});
    CheckByRules<Merge::ConfigMergeRewards>(check, json, [&](const auto& record) { Merge::Check(record, Merge::PieceCatalogue(chain)); });
}
void CheckMergeBoard(RecordCheck& check, Names&, const Json& json) {
    HoldAgainst<Merge::StartBoard>(check, json, [](const auto& record) { Merge::Check(record); });
}

void CheckBrickWall(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<BrickBreak::LevelBrickConfig>(check, json, [](const auto& record) { BrickBreak::Check(record); });
}
void CheckBrickRewards(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<BrickBreak::ConfigBrickBreakRewards>(check, json, [](const auto& record) { BrickBreak::Check(record); });
}
void CheckBrickRockets(RecordCheck& check, Names&, const Json& json) {
    for (const Json& rocket : json.Items()) check.CheckRecord<BrickBreak::RocketConfig>(rocket);
    HoldAgainst<std::vector<BrickBreak::RocketConfig>>(check, json, [](const auto& rockets) { BrickBreak::Check(rockets); });
}
void CheckMinerRewards(RecordCheck& check, Names& names, const Json& json) {
    for (const std::string_view own : {EggsMiner::hookId, EggsMiner::pointId}) names.DefineOnce("minigame piece", own, check.PlaceOf(json));
    CheckByRules<EggsMiner::ConfigEggsMinerReward>(check, json, [](const auto& record) { EggsMiner::Check(record); });
}
void CheckMinerLevel(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<EggsMiner::LevelData>(json);
    const auto isNameOf = []<class T>(T, const std::string& name) {
        bool found = false;
        EnumNames<T>::Each([&](std::string_view known, T) { found |= known == name; });
        return found;
    };
    if (json["objects"].Items().empty()) check.Complain(json, "nothing lies in the earth");
    for (const Json& object : json["objects"].Items()) {
        const std::string kind = object["typeEgg"].AsText();
        if (!isNameOf(EggsMiner::TypeEgg(), kind)) check.Complain(object, "there is no such egg");
        if (kind != "bubble") continue;
        const std::string item = object["typeRewardBubble"].AsText();
        if (!isNameOf(EggsMiner::TypeRewardBubble(), item) || object["amount"].AsInt() < 1)
            check.Complain(object, "the bubble holds nothing");
        names.Need({"item", "currency", "gem offer"}, item, check.PlaceOf(object));
    }
}
