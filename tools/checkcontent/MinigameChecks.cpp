#include "MinigameChecks.h"

#include "minigames/EditionRows.h"
#include "minigames/brickbreak/BrickConfig.h"
#include "minigames/eggminer/MinerConfig.h"
#include "minigames/merge/MergeConfig.h"

namespace {
template<class T> void ValidateWith(RecordCheck& check, const Json& json, const std::function<void(const T&)>& rules) {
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
    ValidateWith<T>(check, json, rules);
}

template<class T> void CheckOne(RecordCheck& check, Names&, const Json& json) { check.CheckRecord<T>(json); }

// Defines the minigame's own pieces, and checks a catalogue that can contain them.
template<class T> TextKind::Check ByRulesOf(const SmashRules::Theme& theme) {
    return [theme](RecordCheck& check, Names&, const Json& json) {
        for (const std::string_view own : {theme.tool, theme.hiddenItem}) check.DefineOnce("minigame piece", std::string(own), json);
        CheckByRules<T>(check, json, [&](const T& record) { SmashRules::Check(record, theme); });
    };
}

void CheckMergePieces(RecordCheck& check, Names& names, const Json& json, const MergeRow& row) {
    CheckByRules<Merge::ConfigMergeEntity>(check, json, [](const auto& record) { Merge::Check(record); });
    for (const Json& entity : json["entities"].Items()) {
        const Place place = check.PlaceOf(entity);
        const bool isMain = entity["typeId"].AsInt() == int(Merge::EntityEnum::Main);
        const std::string type(NameOfValue(Merge::EntityEnum(entity["typeId"].AsInt()))), piece = type + "_" + entity["level"].AsText();
        const std::string suffix = isMain ? row.suffix : "";
        names.DefineOnce("minigame piece", piece, place);  // shared by all editions
        names.Need({"sprite"}, "Icons/" + piece + (isMain ? row.iconSuffix : "") + ".png", place);
        names.Need({"sprite"}, row.pieces + "[" + piece + "]", place);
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
    ValidateWith<Merge::StartBoard>(check, json, [](const auto& record) { Merge::Check(record); });
}

void CheckBrickWall(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<BrickBreak::LevelBrickConfig>(check, json, [](const auto& record) { BrickBreak::Check(record); });
}
void CheckBrickRewards(RecordCheck& check, Names&, const Json& json) {
    CheckByRules<BrickBreak::ConfigBrickBreakRewards>(check, json, [](const auto& record) { BrickBreak::Check(record); });
}
void CheckBrickRockets(RecordCheck& check, Names&, const Json& json) {
    for (const Json& rocket : json.Items()) check.CheckRecord<BrickBreak::RocketConfig>(rocket);
    ValidateWith<std::vector<BrickBreak::RocketConfig>>(check, json, [](const auto& rockets) { BrickBreak::Check(rockets); });
}
void CheckMinerRewards(RecordCheck& check, Names&, const Json& json) {
    for (const std::string_view own : {EggsMiner::hookId, EggsMiner::pointId}) check.DefineOnce("minigame piece", std::string(own), json);
    CheckByRules<EggsMiner::ConfigEggsMinerReward>(check, json, [](const auto& record) { EggsMiner::Check(record); });
}
void CheckMinerLevel(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<EggsMiner::LevelData>(json);
    const auto isNameOf = []<class T>(T, const std::string& name) {
        bool found = false;
        EnumNames<T>::Each([&](std::string_view known, T) { found |= known == name; });
        return found;
    };
    if (json["objects"].Items().empty()) check.Complain(json, "a level needs objects");
    for (const Json& object : json["objects"].Items()) {
        const std::string kind = object["typeEgg"].AsText();
        if (!isNameOf(EggsMiner::TypeEgg(), kind)) check.Complain(object, "unknown typeEgg \"" + kind + '"');
        if (kind != "bubble") continue;
        const std::string item = object["typeRewardBubble"].AsText();
        if (!isNameOf(EggsMiner::TypeRewardBubble(), item) || object["amount"].AsInt() < 1)
            check.Complain(object, "a bubble needs a known typeRewardBubble and an amount of at least 1");
        names.Need({"item", "currency", "gem offer"}, item, check.PlaceOf(object));
    }
}
}

std::vector<TextKind> MinigameTexts() {
    std::vector<TextKind> texts = {
        {"Config/ConfigSmashEvent", &CheckOne<ConfigSmashEvent>},
        {"Config/ConfigBrickEvent", &CheckOne<BrickBreak::ConfigBrickEvent>},
        {"Config/ConfigEggMinerEvent", &CheckOne<ConfigEggMinerEvent>},
        {"Config/ConfigBrickRocket", &CheckBrickRockets},
        {"BrickLevels/*", &CheckBrickWall},
        {"LevelMiner/Level_*", &CheckMinerLevel},
        {"ConfigBoardStart", &CheckMergeBoard},
    };
    const auto addRewards = [&](const auto& row, const TextKind::Check& ofGame) {
        const auto check = [ofGame, packPrefix = row.edition.packPrefix](RecordCheck& check, Names& names, const Json& json) {
            ofGame(check, names, json);
            for (const Json& tier : json["saleTiers"].Items())
                if (!tier["packName"].AsText().starts_with(packPrefix))
                    check.Complain(tier, "packName must begin with \"" + packPrefix + "\"");
        };
        texts.push_back({row.rewards.text, check});
        texts.push_back({"Card/" + row.rewards.text, check});
    };
    for (const SmashRow& row : smashRows) {
        addRewards(row, ByRulesOf<ConfigSmashRewards>(row.theme));
        texts.push_back({row.layouts.text, ByRulesOf<ConfigSmashEntityByMiilestones>(row.theme)});
    }
    for (const MinerRow& row : minerRows) addRewards(row, &CheckMinerRewards);
    for (const BrickRow& row : brickRows) addRewards(row, &CheckBrickRewards);
    for (const MergeRow& row : mergeRows) {
        addRewards(row, &CheckMergeRewards);
        texts.push_back({row.questRates.text, &CheckOne<Merge::ConfigMergeEvent>});
        texts.push_back(
            {row.entities.text, [&row](RecordCheck& check, Names& names, const Json& json) { CheckMergePieces(check, names, json, row); }});
    }
    return texts;
}
