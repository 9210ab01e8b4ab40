// Classifies players by how much they have paid and how far they have progressed. Advertisements and offers depend on the class.
#pragma once

#include "game/catalog/offers/PlayerClassifyData.h"
#include "game/core/GameManager.h"

class PlayerClassifyController : public GameManager {
public:
    void Initialize() override;

    // Returns 0 to 2, depending on the level, or 3 and higher for players who have paid.
    static int GetPlayerClassifyLevel();
    // A finer class for analytics: "t0_…" for players who never watched an advertisement, "t1_…" if they did, "t2_…" if they have paid.
    static std::string GetNewPlayerClassifyLevel();

    static AdsSettings GetAdsSettings();
    static AdsFullCondition GetAdsFullCondition();

    // Returns the entry for the player's class. Classes beyond the end of the list use the last entry.
    template<class T> static T OfPlayer(const std::vector<T>& byClass) {
        return byClass.empty() ? T() : byClass[std::min(std::size_t(GetPlayerClassifyLevel()), byClass.size() - 1)];
    }
};
