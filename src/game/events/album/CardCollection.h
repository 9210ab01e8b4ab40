// The player's cards, with their rules: duplicates are worth stars, a complete theme gives a reward, and nine complete
// themes give the final reward. The cards of a pack are drawn and saved here before the player sees the pack open.
#pragma once

#include "game/catalog/events/CardCollectionConfig.h"
#include "game/save/events/CardCollectionData.h"
#include "game/save/player/DataWrapperReward.h"

class CardCollection {
public:
    static CardCollectionData& Data();
    static bool IsActive() { return Data().initTimeStamp > 0; }  // true while an album is running

    // --- Cards ---
    static void AddCard(std::string_view cardId, int quantity);
    static int GetCardCount(std::string_view cardId);
    static int GetUniqueCardCount() { return int(Data().cardCollection.size()); }
    static int GetUniqueCardByTheme(int theme);

    // Returns whether the player has the card, but has not looked at it yet.
    static bool IsNewCard(std::string_view cardId);
    static void SetTagNew(std::string_view cardId, bool isActive);
    static void ResetAllTagNew();
    static bool HasNewCard();

    // --- Packs ---
    struct DrawnPack {
        int packId;
        std::vector<CardConfig> cards;
    };
    static bool HasPacks();
    // Opens all packs that the player has. When this returns, the cards belong to the player and are saved.
    static std::vector<DrawnPack> OpenPacks();

    // --- Stars ---
    static int GetMaxStarExchange(const CardCollectionData& album = Data());
    // Pays with saved stars first, then with duplicates, beginning with the most common cards. Never takes the last copy of a card. If the
    // duplicates are worth more than the price, the difference is saved as stars. Returns false and does nothing if the player cannot pay.
    static bool RemoveRedundantCard(int stars);
    // Returns whether the player's stars are enough for an offer in the star store.
    static bool HasStarsToSpend(const CardCollectionData& album = Data());

    // --- Rewards. Each is given only once; claiming it also saves it as a pending reward ---
    static std::vector<int> GetFullThemes();  // complete themes whose reward has not been claimed
    static RewardBatch CompleteTheme(int theme);
    static bool IsAlbumComplete();
    static RewardBatch ClaimFinalReward();
};
