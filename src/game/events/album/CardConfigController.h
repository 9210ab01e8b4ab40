// The card album as the catalogue and the calendar tell it: which album runs and until when, which cards there are, and what a
// pack brings. The player's own cards are in CardCollection.
#pragma once

#include "game/catalog/events/CardCollectionConfig.h"
#include "game/catalog/events/ConfigEventSetting.h"

class CardConfigController {
public:
    static constexpr std::string_view EVENTNAME = "Album";  // what every album's name begins with
    static constexpr std::string_view DEFAULT_ALBUM_EVENT = "Album_Easter_T4_2026";
    static constexpr std::string_view DEFAULT_COLLECTION = "album";

    // Read as soon as the remote configuration counts; what is asked before that is answered, but not kept.
    static const CardConfigController& Instance();
    static void ReadAnew();  // a day has begun, and perhaps an album with it

    // --- The album that runs, if any ---
    const ConfigEventSetting* GetCurrentAlbumConfig() const;  // as of now, by the game's clock
    const ConfigEventSetting* GetAlbumConfigByTime(std::int64_t time) const;
    const std::optional<ConfigEventSetting>& CurrentEventConfig() const { return current; }  // as of the reading
    std::string GetCurrentAlbumName() const { return current ? current->eventName : ""; }
    std::int64_t GetStartTime() const { return current ? current->timeStart : 0; }
    std::int64_t GetEndTime() const { return current ? current->timeEnd : 0; }
    int GetTimeOffset() const { return current ? current->timeOffset : 0; }                                      // minutes; unused so far
    std::string GetUnlockQuest() const { return current ? current->unlockQuest : ""; }                           // unused so far
    std::int64_t GetSaleTimeOffset() const { return current ? std::int64_t(current->timeSaleOffset) * 60 : 0; }  // seconds
    // "easter": it stands in the ids of all its cards, texts and pictures.
    const std::string& CurrentCollection() const { return collection; }
    static std::string CollectionOf(std::string_view eventName);
    std::string GetDialogByEventName(std::string_view eventName) const;

    // --- Cards ---
    const CardConfig* GetCard(std::string_view id) const;  // null for one that this album lacks
    const std::vector<CardConfig>& GetCardsByTier(int tier) const { return ListOf(cardsByTier, tier); }
    const std::vector<CardConfig>& GetCardsByTheme(int theme) const { return ListOf(cardByThemes, theme); }
    int GetMaxUniqueCardCount() const { return int(cards.size()); }
    CountObject GetThemeReward(int theme) const;
    const std::vector<CountObject>& GetFinalReward() const { return config.finalReward; }
    const std::vector<StarExchangeConfig>& GetStarExchanges() const { return config.starExchanges; }

    // --- Packs ---
    CardPackConfig GetCardPack(int packId) const;  // the first kind where there is no such
    std::vector<CardConfig> GenerateCardsFromPack(int packId) const;
    // Empty for a quest that brings none.
    CountObject GetPacksOfQuest(int questExp, bool isErrand) const;

private:
    using CardsByNumber = std::map<int, std::vector<CardConfig>>;

    void Initialize();
    const CardConfig* GetRandomCardByTier(int tier) const;
    static int GetTierFromRates(const std::vector<int>& rates);
    static const std::vector<CardConfig>& ListOf(const CardsByNumber& lists, int number);

    CardCollectionConfig config;
    std::vector<ConfigEventSetting> albums;
    std::optional<ConfigEventSetting> current;
    std::string collection;
    std::map<std::string, CardConfig, std::less<>> cards;
    CardsByNumber cardsByTier, cardByThemes;
    std::vector<ConfigAlbumDialog> dialogs;
};
