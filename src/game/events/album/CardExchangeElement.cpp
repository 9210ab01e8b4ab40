#include "game/events/album/CardExchangeElement.h"

#include "backend/VyrAnalytics.h"
#include "game/events/album/CardCollection.h"
#include "game/events/album/CardConfigController.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/DataController.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(CardExchangeElement)

namespace {
const StarExchangeConfig& Offer(int index) { return CardConfigController::Instance().GetStarExchanges().at(std::size_t(index)); }
}

void CardExchangeElement::Init(int index, std::function<void()> refresh) {
    packId = index;
    onAfterExchange = std::move(refresh);
    energyText->SetText(std::to_string(Offer(packId).energy));
    for (const auto& text : {starText, starTextLock}) text->SetText(std::to_string(Price()));
    pack->SetActive(packId >= 1);
    if (packId >= 1) SpriteController::ShowIcon(packImage, CardCollectionConfig::PackItem(packId));
}

int CardExchangeElement::Price() const { return Offer(packId).star; }

void CardExchangeElement::Refresh() {
    const bool canPay = CardCollection::GetMaxStarExchange() >= Price();
    btnExchange->SetActive(canPay);
    btnLock->SetActive(!canPay);
}

void CardExchangeElement::OnClickExchange() {
    if (!CardCollection::RemoveRedundantCard(Price())) return Refresh();
    const std::string number = std::to_string(packId);
    Reward reward{{{Constants::ID::ENERGY_ID, Offer(packId).energy}}, "StarStore_" + number};
    if (packId >= 1) reward.items.emplace_back(CardCollectionConfig::PackItem(packId), 1);
    Rewards::Give(reward);
    RewardPanel::ShowGiven(reward.items, onAfterExchange);
    VyrAnalytics::CounterLog({{"Star_store_" + number, 1}}, "user_albums_easter");
    DataController::SaveData(true);
}
