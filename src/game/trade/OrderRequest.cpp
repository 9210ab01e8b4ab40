#include "game/trade/OrderRequest.h"

#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/player/Hint.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Strings.h"
#include "runtime/scene/Tweens.h"

REGISTER(OrderRequest)

void OrderRequest::Init(const Record<OrderState>& order, const std::string& sourceId) {
    orderState = order;
    orderSourceId = sourceId;
    Object().SetActive(true);
    SpriteController::ShowIcon(icon, IdItem());
    CheckReserves();
}

int OrderRequest::Missing() const { return std::max(0, Quantity() - DataWrapperItem::GetItem(IdItem())); }

int OrderRequest::GemPrice() const { return int(std::ceil(ConfigWrapperItem::GetItemCost(IdItem()) * float(Missing()))); }

void OrderRequest::CheckReserves() {
    const bool isCovered = Missing() == 0;
    textQuantity->SetText(Format(isCovered ? "{0}/{1}" : "<color=#E2340B>{0}</color><color=#72384B>/{1}</color>",
                                 {std::to_string(DataWrapperItem::GetItem(IdItem())), std::to_string(Quantity())}));
    btnGive->SetActive(isCovered);
    btnGem->Object().SetActive(!isCovered);
    btnGem->Show(Constants::ID::GEM_ID, GemPrice());  // 0 while the items can be given
}

void OrderRequest::OnClickGive() {
    if (orderState->isCompleted || Missing() > 0) return CheckReserves();
    AudioManager::PlaySfx(giveClip);
    Fill(CountObject(orderState->requirement));
    Announce();
}

void OrderRequest::OnClickUseGem() {
    if (orderState->isCompleted || Missing() == 0) return CheckReserves();
    const CountObject asked = orderState->requirement;
    const int price = GemPrice();
    if (DataWrapperItem::Gem() < price) {
        PlayerPrefController::DemandIAP = "buy_item";
        return OpenGemOffers();
    }
    DataWrapperItem::AddItem(asked.id, Missing());
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, GemSpendingSource() + asked.id, price);
    DataWrapperItem::SetGem(DataWrapperItem::Gem() - price);
    Fill(asked);
    DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, asked.id)->count++;
    DataWrapperQuest::GetAchievement(AchievementType::ReceiveItem, asked.id)->count++;
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, asked.id, asked.count});
    Announce();
    AudioManager::PlaySfx(useGemClip);
}

void OrderRequest::Fill(const CountObject& asked) {
    ShowHandOver();
    Object().SetLocalScale(0.7f);
    ScaleTo(Object(), 1, 0.35f).Ease(EaseKind::OutBack);
    DataWrapperOrder::CompleteOrder(orderSourceId, requestIndex);
    MoveNewIncompleteOrderToIndex(requestIndex);
    DataWrapperItem::RemoveItem(asked.id, asked.count);
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::fillOrder);
    DataWrapperQuest::GetAchievement(AchievementType::StartCrafting, orderSourceId)->count++;
}

void OrderRequest::Announce() const {
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    MessageManager::SendMessage({QenMessageType::OnCompleteTradeOrder, orderSourceId});
    MessageManager::SendMessage({QenMessageType::OnStartCrafting, orderSourceId, 1});
    DataController::SaveData(true);
}

bool OrderRequest::ReplaceOrder() {
    const auto order = DataWrapperOrder::GetOrder(orderSourceId, requestIndex);
    const std::string before = order->id;
    DataWrapperOrder::ResetOrder(orderSourceId, requestIndex);
    if (order->id == before) return false;
    Init(order, orderSourceId);
    MessageManager::SendMessage({QenMessageType::OnDataChange});
    DataController::SaveData(true);
    return true;
}
