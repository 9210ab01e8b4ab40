// Tells players apart by what they have paid and how far they have come. Advertisements and offers depend on it.
#pragma once

#include "game/catalog/offers/PlayerClassifyData.h"
#include "game/core/GameManager.h"

class PlayerClassifyController : public GameManager {
public:
    void Initialize() override;

    // From 0 to 2 by level, from 3 on for those who paid.
    static int GetPlayerClassifyLevel();
    // A finer class for the maker's statistics: "t0_…" for players who never watched an advertisement, "t1_…" for
    // those who did, "t2_…" for those who paid.
    static std::string GetNewPlayerClassifyLevel();

    static AdsSettings GetAdsSettings();
    static AdsFullCondition GetAdsFullCondition();

    // The entry of the player's class. Classes beyond the list have its last entry.
    template<class T> static T OfPlayer(const std::vector<T>& byClass) {
        return byClass.empty() ? T() : byClass[std::min(std::size_t(GetPlayerClassifyLevel()), byClass.size() - 1)];
    }
};
