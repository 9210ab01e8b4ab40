// What a card album holds, as the catalogue "ConfigCardCollection" tells it.
#pragma once

#include "game/core/CountObject.h"

// In the catalogue the word "album" stands in the ids for the collection that is running, such as "easter".
struct CardConfig {
    std::string id;
    int theme = 0;
    int tier = 0;  // from 1, common, to 5; also the card's stars, and what each double is worth
    FIELDS(CardConfig, id, theme, tier)
};

struct CardPackConfig {
    int packId = 0;
    int quantity = 0;
    int guaranteeTier = 0;                           // of its first card
    std::vector<int> tierRates = {100, 0, 0, 0, 0};  // of all others, in percent, from tier 1 on
    FIELDS(CardPackConfig, packId, quantity, guaranteeTier, tierRates)
};

// The packs that a quest brings whose experience lies between the two, both included.
struct CardPackQuestRate {
    int minExp = 0;
    int maxExp = 0;
    int packId = 0;
    float rateByExp = 0;
    FIELDS(CardPackQuestRate, minExp, maxExp, packId, rateByExp)
};

struct CardThemeReward {
    int theme = 0;
    CountObject reward;
    FIELDS(CardThemeReward, theme, reward)
};

struct StarExchangeConfig {
    int energy = 0;
    int star = 0;  // the price
    FIELDS(StarExchangeConfig, energy, star)
};

struct CardCollectionConfig {
    static constexpr int themeCount = 9, tierCount = 5, packCount = 5;
    static std::string PackItem(int packId) { return "card_pack_" + std::to_string(packId); }

    std::vector<CardPackConfig> cardPacks;
    std::vector<CardConfig> cards;
    std::vector<CardPackQuestRate> cardPackQuestRates;
    std::vector<CardThemeReward> cardThemeRewards;
    std::vector<CountObject> finalReward;
    std::vector<StarExchangeConfig> starExchanges;
    FIELDS(CardCollectionConfig, cardPacks, cards, cardPackQuestRates, cardThemeRewards, finalReward, starExchanges)
};

// The dialog that opens the album of that name.
struct ConfigAlbumDialog {
    std::string eventName;
    std::string dialogId;
    FIELDS(ConfigAlbumDialog, eventName, dialogId)
};
