// Everything that the player has bought, in order, each purchase once.
#pragma once

#include "game/save/BaseDataWrapper.h"

class DataWrapperIAP : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    static void BuyIAP(std::string_view packName);
    static bool HasBoughtPack(std::string_view packId);
    static bool HasBoughtIAP();
    static float GetTotalIAPBought();           // its price
    static void RenewSideQuestPack(int mapId);  // the island's pass can be bought again
};
