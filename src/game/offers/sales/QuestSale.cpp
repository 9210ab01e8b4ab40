#include "game/offers/sales/QuestSale.h"

#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/PurchaseHandler.h"

REGISTER(QuestSale)
REGISTER(SaleEnergy)
REGISTER(SaleGemQuest)

namespace {
constexpr SaleSlot energySlot{"SaleEnergy", "SaleEnergy_timeStamp"};
constexpr SaleSlot gemQuestSlot{"SaleGemQuest", "SaleGemQuest_timeStamp"};

void OnQuestPackBought(const std::string& packName) {
    if (gemQuestSlot.pack.Get() == packName) FirebaseServiceController::Instance()->LogSaleGemBuySuccess("SaleGemQuest", packName);
    energySlot.EndIfPackIs(packName);
    gemQuestSlot.EndIfPackIs(packName);
}
const PurchaseHandler questSalePurchase("", OnQuestPackBought);
}

QuestSale::~QuestSale() = default;
SaleEnergy::SaleEnergy() : QuestSale(energySlot) {}
SaleGemQuest::SaleGemQuest() : QuestSale(gemQuestSlot) {}
void SaleGemQuest::LogClickBuy() { FirebaseServiceController::Instance()->LogSaleGem("SaleGemQuest", "click_buy"); }

void QuestSale::Restore() {
    saleConfigs = RemoteSettings::GetConfigArray<SaleConfig>("ConfigSale");
    std::erase_if(saleConfigs, [this](const SaleConfig& row) { return !Contains(packNames, row.salePackName); });
    ClearIfExpired();
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
}

void QuestSale::HandleMessage(const Message& message) {
    if (IsRunning() || DataWrapperIAP::HasBoughtIAP()) return;
    const auto row = std::ranges::find(saleConfigs, message.Get<std::string>(0), &SaleConfig::questId);
    if (row == saleConfigs.end()) return;
    slot.Begin(row->salePackName);
    Announce();
}

bool QuestSale::HasEnd() const {
    return !IsRunning() &&
           std::ranges::any_of(saleConfigs, [](const SaleConfig& row) { return DataWrapperQuest::IsQuestCompleted(row.questId); });
}
