// HUD icon of the growth funds. It belongs to the first fund with unclaimed rewards. When all are claimed, the next
// fund appears as soon as an island is loaded again.
#pragma once

#include "game/offers/OfferIcon.h"
#include "game/offers/fund/GrowthFund.h"
#include "game/story/NewsQueue.h"
#include "runtime/scene/Singleton.h"

class GrowthPackController : public OfferIcon, public Singleton<GrowthPackController> {
public:
    // Returns the fund as an offer for the arrival at home, if it is not bought yet and was not shown recently.
    std::optional<News> OfferOnLoadMap() const;
    void OnClickIcon();
    void OpenByCheat(const std::string& packName);
    void HandleMessage(const Message& message) override;

private:
    void Begin() override;
    void Refresh() override;
    bool IsOffered() const;
    News OfferOfFund() const;

    std::vector<std::string> configFileNames;
    std::vector<std::string> packNames;  // in the same order
    Handle<Text> textIndex;
    std::vector<GrowthFund> funds;
    const GrowthFund* current = nullptr;
    DESCRIBE(GrowthPackController, OfferIcon, configFileNames, packNames, textIndex, OnClickIcon)
};
