#include "debug/playthrough/Allowance.h"

#include "debug/bot/AutoPlayUtils.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/QenMessageType.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"

namespace {
constexpr int plenty = 10000;
}

Allowance::Allowance() : energy{Constants::ID::ENERGY_ID}, gems{Constants::ID::GEM_ID} {
    MessageManager::AddSubscriber(QenMessageType::OnConsumeItem, this);
}

// Sends no messages, so that no quest counts these items.
void Allowance::TopUp() {
    DataWrapperInfo::MaxInventory() = DataWrapperItem::InventoryCount() + plenty;
    DataWrapperInfo::MaxFood() = DataWrapperItem::FoodCount() + plenty;
    for (Account* account : {&energy, &gems}) {
        const int owned = DataWrapperItem::GetItem(account->id);
        if (!account->brought) account->brought = owned;
        if (owned >= plenty) continue;
        DataWrapperItem::SetItem(account->id, owned + plenty);
        account->lent += plenty;
    }
}

void Allowance::TakeBack() {
    if (!energy.brought) return;
    DataWrapperItem::SetItem(energy.id, std::max({DataWrapperItem::Energy() - energy.lent, *energy.brought, DataWrapperInfo::MaxEnergy()}));
    DataWrapperItem::SetItem(gems.id, std::max(DataWrapperItem::Gem() - gems.lent, *gems.brought));
    DataWrapperBuilding::CalculateMaxInventory();
    DataWrapperBuilding::CalculateMaxFood();
    AutoPlayUtils::SaveGemsAndEnergy();
}

void Allowance::HandleMessage(const Message& message) {
    for (Account* account : {&energy, &gems})
        if (message.Get<std::string>(0) == account->id) account->spent += message.Get<int>(1);
}
