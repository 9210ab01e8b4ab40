// Small operations of the game's own that features everywhere use: translated texts, the books of what is earned and
// spent.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/base/Run.h"

class GameUtils {
public:
    // The player is a tester: the online services say so.
    static inline PerRun<bool> isTester;

    // The key itself where there is no translation.
    static std::string GetTranslateText(std::string_view key, const std::vector<std::string>& arguments = {});
    static bool ContainTranslateText(std::string_view key);
    static std::string CapitalizeFirstLetter(std::string input);
    // The title of a quest's row. `questType` as in AchievementType.
    static std::string GetQuestName(int questType, std::string_view requirement, int quantity);

    // Gems, energy, coins and advertisement tickets; other items are ignored. `group` is one of Constants::GroupVyr.
    static void LogCurrencyEarn(std::string_view currencyId, std::string_view source, int amount, std::string_view group);
    static void LogCurrencySpend(std::string_view currencyId, std::string_view source, int amount);
    // Counts the card packs ("card_pack2") among what the player gets; other rewards are ignored.
    static void LogCounterEarnCardPack(const std::string& source, const std::vector<CountObject>& rewards);

    // Whether the player lets advertisers know who he is. Only phones have a form that asks.
    static bool IsCMPConsent() { return true; }
    // Seconds since 1970 as the clock on the player's wall shows them. The game itself goes by TimeManager::UnixTimeNow.
    static std::int64_t GetLocalUnixTimestamp();
};
