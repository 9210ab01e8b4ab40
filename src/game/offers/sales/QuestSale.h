// Sale for players who have never bought anything. It starts when a quest is completed; "ConfigSale" lists the quests
// and their packs. Each of the two derived sales uses the rows of its own packs.
#pragma once

#include "game/catalog/offers/SaleConfig.h"
#include "game/core/IMessageHandle.h"
#include "game/offers/sales/SingleOfferSale.h"

class QuestSale : public SingleOfferSale, public IMessageHandle {
public:
    ~QuestSale() override = 0;
    // Returns whether the sale has started before and is over.
    bool HasEnd() const;
    void HandleMessage(const Message& message) override;

protected:
    using SingleOfferSale::SingleOfferSale;

private:
    void Restore() override;

    std::vector<std::string> packNames;
    std::vector<SaleConfig> saleConfigs;
    DESCRIBE(QuestSale, SingleOfferSale, packNames)
};

class SaleEnergy : public QuestSale {
public:
    SaleEnergy();
    DESCRIBE(SaleEnergy, QuestSale)
};

class SaleGemQuest : public QuestSale {
public:
    SaleGemQuest();
    void LogClickBuy();
    DESCRIBE(SaleGemQuest, QuestSale, LogClickBuy)
};
