// All packs that the player has bought, in order, with one entry per purchase.
#pragma once

#include "game/save/BaseDataWrapper.h"

class DataWrapperIAP : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    static void BuyIAP(std::string_view packName);
    static bool HasBoughtPack(std::string_view packId);
    static bool HasBoughtIAP();
    static float GetTotalIAPBought();           // the total price in dollars
    static void RenewSideQuestPack(int mapId);  // removes the purchase of the island's pass, so that it can be bought again
};
