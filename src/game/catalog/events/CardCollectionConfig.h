// The content of a card album, from the catalogue "ConfigCardCollection".
#pragma once

#include "game/core/CountObject.h"

// In the ids of the catalogue, the word "album" stands for the running collection, such as "easter".
struct CardConfig {
    std::string id;
    int theme = 0;
    int tier = 0;  // 1 (common) to 5; also the number of stars on the card, and the value of a duplicate in stars
    FIELDS(CardConfig, id, theme, tier)
};

struct CardPackConfig {
    int packId = 0;
    int quantity = 0;
    int guaranteeTier = 0;                           // tier of the first card
    std::vector<int> tierRates = {100, 0, 0, 0, 0};  // for the other cards: chance of each tier in percent
    FIELDS(CardPackConfig, packId, quantity, guaranteeTier, tierRates)
};

// The card packs given by quests whose experience lies between `minExp` and `maxExp`, both included.
struct CardPackQuestRate {
    int minExp = 0;
    int maxExp = 0;
    int packId = 0;
    float rateByExp = 0;  // packs per point of experience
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

// The dialog that introduces the album `eventName`.
struct ConfigAlbumDialog {
    std::string eventName;
    std::string dialogId;
    FIELDS(ConfigAlbumDialog, eventName, dialogId)
};
