// The player's cards and what they are worth: doubles are stars, a full theme brings its reward, nine of them the album's.
// Packs are drawn and booked here before anybody sees them open.
#pragma once

#include "game/catalog/events/CardCollectionConfig.h"
#include "game/save/events/CardCollectionData.h"
#include "game/save/player/DataWrapperReward.h"

class CardCollection {
public:
    static CardCollectionData& Data();
    static bool IsActive() { return Data().initTimeStamp > 0; }  // an album runs

    // --- Cards ---
    static void AddCard(std::string_view cardId, int quantity);
    static int GetCardCount(std::string_view cardId);
    static int GetUniqueCardCount() { return int(Data().cardCollection.size()); }
    static int GetUniqueCardByTheme(int theme);

    // One that the player has not looked at yet.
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
    // Opens all that the player holds: their cards are his, and saved, when this returns.
    static std::vector<DrawnPack> OpenPacks();

    // --- Stars ---
    static int GetMaxStarExchange(const CardCollectionData& album = Data());
    // Takes the credit first, then doubles, the commonest first, and never a last copy. False, and nothing happens, when
    // that is not enough. What a double is worth beyond the price is credited.
    static bool RemoveRedundantCard(int stars);
    // They buy something in the star store.
    static bool HasStarsToSpend(const CardCollectionData& album = Data());

    // --- Rewards: marked, owed and saved in one step, and only once ---
    static std::vector<int> GetFullThemes();  // that have not been rewarded
    static RewardBatch CompleteTheme(int theme);
    static bool IsAlbumComplete();
    static RewardBatch ClaimFinalReward();
};
