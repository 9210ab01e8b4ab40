// Helper functions for all features: translated texts, and logs of the currencies earned and spent.
#pragma once

#include "game/core/CountObject.h"
#include "runtime/base/Run.h"

class GameUtils {
public:
    // True if the backend reports the development environment. The game then shows testers' tools and uses the device's clock.
    static inline PerRun<bool> isTester;

    // Returns the key itself if there is no translation.
    static std::string GetTranslateText(std::string_view key, const std::vector<std::string>& arguments = {});
    static bool ContainTranslateText(std::string_view key);
    static std::string CapitalizeFirstLetter(std::string input);
    // Returns the title shown for a quest. `questType` is an AchievementType.
    static std::string GetQuestName(int questType, std::string_view requirement, int quantity);

    // Gems, energy, coins and advertisement tickets; other items are ignored. `group` is one of Constants::GroupVyr.
    static void LogCurrencyEarn(std::string_view currencyId, std::string_view source, int amount, std::string_view group);
    static void LogCurrencySpend(std::string_view currencyId, std::string_view source, int amount);
    // Logs the card packs ("card_pack_2") among the rewards; others are ignored.
    static void LogCounterEarnCardPack(const std::string& source, const std::vector<CountObject>& rewards);

    // Returns whether the player has agreed to personalized advertising. Always true, because only phones show the form that asks for it.
    static bool IsCMPConsent() { return true; }
    // Returns the device's local time in seconds since 1970. Game rules use TimeManager::UnixTimeNow instead.
    static std::int64_t GetLocalUnixTimestamp();
};
