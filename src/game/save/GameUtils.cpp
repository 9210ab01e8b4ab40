#include "game/save/GameUtils.h"

#include "backend/VyrAnalytics.h"
#include "game/core/Constants.h"
#include "game/core/OnlineServices.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"

std::string GameUtils::GetTranslateText(std::string_view key, const std::vector<std::string>& arguments) {
    return Strings::Has(key) ? Strings::Get(key, arguments) : std::string(key);
}

bool GameUtils::ContainTranslateText(std::string_view key) { return Strings::Has(key); }

std::string GameUtils::CapitalizeFirstLetter(std::string input) { return Capitalized(input); }

std::string GameUtils::GetQuestName(int questType, std::string_view requirement, int quantity) {
    if (requirement.size() < 2) return {};
    const std::string name = GetTranslateText("name_" + std::string(requirement));
    const std::string count = std::to_string(quantity);
    const auto is = [&](std::string_view prefix) { return requirement.starts_with(prefix); };
    switch (questType) {
        case 0:
            if (is("b_")) return GetTranslateText("name_quest_harvest_energy", {name, count});
            return GetTranslateText("name_quest_harvest", {count, name});
        case 1: return GetTranslateText("name_quest_collect", {count, name});
        case 2:
            if (is("a_")) return GetTranslateText("name_quest_build_animal", {name});
            return GetTranslateText("name_quest_build", {name, count});
        case 3:
            if (is("a_")) return GetTranslateText("name_quest_feed_animal", {name, count});
            if (is("p_")) return GetTranslateText("name_quest_plant", {count, name});
            if (is("os_")) return GetTranslateText("name_quest_order", {count, name});
            return GetTranslateText("name_quest_create", {count, name});
        case 4: return GetTranslateText("name_quest_use", {count, name});
        default: return {};
    }
}

namespace {
bool IsCurrency(std::string_view id) {
    using namespace Constants::ID;
    return id == GEM_ID || id == ENERGY_ID || id == COIN_ID || id == TICKET_ADS_ID;
}

void AddToTotal(std::string_view currencyId, int amount, int& gems, int& energy) {
    if (currencyId == Constants::ID::GEM_ID) gems += amount;
    else if (currencyId == Constants::ID::ENERGY_ID) energy += amount;
    else return;
    DataController::SaveData(true);
}
}

void GameUtils::LogCurrencyEarn(std::string_view currencyId, std::string_view source, int amount, std::string_view group) {
    if (amount < 1 || !IsCurrency(currencyId)) return;
    Service<OnlineServices>::Get().LogCurrencyEarn(currencyId, int(PlayerPrefController::CurrentMap), source, amount, group);
    GameData& data = DataController::Data();
    AddToTotal(currencyId, amount, data.totalEarnGem, data.totalEarnEnergy);
}

void GameUtils::LogCurrencySpend(std::string_view currencyId, std::string_view source, int amount) {
    if (amount < 1 || !IsCurrency(currencyId)) return;
    Service<OnlineServices>::Get().LogCurrencySpend(currencyId, int(PlayerPrefController::CurrentMap), source, amount);
    GameData& data = DataController::Data();
    AddToTotal(currencyId, amount, data.totalSpendGem, data.totalSpendEnergy);
}

void GameUtils::LogCounterEarnCardPack(const std::string& source, const std::vector<CountObject>& rewards) {
    constexpr std::string_view pack = Constants::ID::CARD_PACK_PREFIX;
    for (const CountObject& reward : rewards) {
        if (!reward.id.starts_with(pack)) continue;
        const std::string counter = "Earn_pack_" + ReplaceAll(reward.id, pack, "") + "_" + source;
        VyrAnalytics::CounterLog({{counter, reward.count}}, "Earn_pack_AlbumEaster");
    }
}

std::int64_t GameUtils::GetLocalUnixTimestamp() { return Clock::UnixNow() + Clock::LocalOffset().count(); }
