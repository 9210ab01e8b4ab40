// The configuration of the card album, from the catalogue and the calendar of events: which album is running and
// until when, its cards, and the contents of the packs. The player's own cards are in CardCollection.
#pragma once

#include "game/catalog/events/CardCollectionConfig.h"
#include "game/catalog/events/ConfigEventSetting.h"

class CardConfigController {
public:
    static constexpr std::string_view EVENTNAME = "Album";  // prefix of all albums' names
    static constexpr std::string_view DEFAULT_ALBUM_EVENT = "Album_Easter_T4_2026";
    static constexpr std::string_view DEFAULT_COLLECTION = "album";

    // Reads the configuration on first use, and again whenever new remote settings are activated.
    static const CardConfigController& Instance();
    static void ReadAnew();  // called on each new day, because a new album may start with it

    // --- The current album, if there is one ---
    const ConfigEventSetting* GetCurrentAlbumConfig() const;  // at the current time; otherwise the default album
    const ConfigEventSetting* GetAlbumConfigByTime(std::int64_t time) const;
    const std::optional<ConfigEventSetting>& CurrentEventConfig() const { return current; }  // at the time of reading the configuration
    std::string GetCurrentAlbumName() const { return current ? current->eventName : ""; }
    std::int64_t GetStartTime() const { return current ? current->timeStart : 0; }
    std::int64_t GetEndTime() const { return current ? current->timeEnd : 0; }
    int GetTimeOffset() const { return current ? current->timeOffset : 0; }                                      // minutes; unused so far
    std::string GetUnlockQuest() const { return current ? current->unlockQuest : ""; }                           // unused so far
    std::int64_t GetSaleTimeOffset() const { return current ? std::int64_t(current->timeSaleOffset) * 60 : 0; }  // seconds
    // The name of the collection, such as "easter". It is part of the ids of its cards, texts and pictures.
    const std::string& CurrentCollection() const { return collection; }
    static std::string CollectionOf(std::string_view eventName);
    std::string GetDialogByEventName(std::string_view eventName) const;

    // --- Cards ---
    const CardConfig* GetCard(std::string_view id) const;  // null if the album does not contain it
    const std::vector<CardConfig>& GetCardsByTier(int tier) const { return ListOf(cardsByTier, tier); }
    const std::vector<CardConfig>& GetCardsByTheme(int theme) const { return ListOf(cardByThemes, theme); }
    int GetMaxUniqueCardCount() const { return int(cards.size()); }
    CountObject GetThemeReward(int theme) const;
    const std::vector<CountObject>& GetFinalReward() const { return config.finalReward; }
    const std::vector<StarExchangeConfig>& GetStarExchanges() const { return config.starExchanges; }

    // --- Packs ---
    CardPackConfig GetCardPack(int packId) const;  // the first pack if there is none with this id
    std::vector<CardConfig> GenerateCardsFromPack(int packId) const;
    // The card packs for finishing a quest. May be empty.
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
