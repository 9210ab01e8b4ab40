// The HUD's icon of the growth funds. It stands for the first fund that still has something to claim; the next one
// comes with the next island.
#pragma once

#include "game/offers/OfferIcon.h"
#include "game/offers/fund/GrowthFund.h"
#include "game/story/Herald.h"
#include "runtime/scene/Singleton.h"

class GrowthPackController : public OfferIcon, public Singleton<GrowthPackController> {
public:
    // A fund that is not bought greets the player at home.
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
