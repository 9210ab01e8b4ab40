#include "game/trade/OrderSourceObject.h"

#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/trade/boat/TradeBoatWaitUI.h"
#include "runtime/scene/Scene.h"

REGISTER(OrderSourceObject)

namespace {
constexpr int shownOrders = 4;
constexpr double arrivalSeconds = 3.5;
}

Handle<OrderSourceObject> OrderSourceObject::Find(std::string_view id) {
    for (const auto& source : Scenes::FindAll<OrderSourceObject>())
        if (source->id == id && source->unlockLevel <= DataWrapperInfo::Level()) return source;
    return {};
}

bool OrderSourceObject::CanUnlock() const {
    return DataWrapperInfo::Level() >= unlockLevel && DataWrapperQuest::IsQuestCompleted(unlockQuestId);
}

void OrderSourceObject::OnFirstFrame() {
    sourceObject->SetActive(false);
    sourceInactiveObject->SetActive(false);
    if (CanUnlock()) return Unlock();
    MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
}

void OrderSourceObject::Unlock() {
    OrderBoard(id).Prepare();
    MessageManager::RemoveSubscriber(QenMessageType::OnLevelUp, this);
    MessageManager::RemoveSubscriber(QenMessageType::OnCompleteQuest, this);
    MessageManager::AddSubscriber(QenMessageType::OnDataChange, this);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteTradeOrder, this);
    (HasComplete() ? sourceInactiveObject : sourceObject)->SetActive(true);
    StopAllRoutines();
    StartRoutine(WatchClock());
}

void OrderSourceObject::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnDataChange) CheckTickIcon();
    else if (message.type == QenMessageType::OnCompleteTradeOrder) Refresh();
    else if (CanUnlock()) {
        Unlock();
        if (!HasComplete()) Arrive();
    }
}

Routine OrderSourceObject::WatchClock() {
    while (true) {
        Refresh();
        co_await RealSeconds(1);
    }
}

void OrderSourceObject::Refresh() {
    const bool isAway = HasComplete();
    if (isAway) textCountDown->SetText(Utils::FormatTimeSecond(OrderBoard(id).SecondsLeft()));
    if (isAway && sourceObject->IsActiveSelf()) StartRoutine(SailAway());
    if (!isAway && !sourceObject->IsActiveSelf()) Arrive();
    CheckTickIcon();
}

void OrderSourceObject::Arrive() {
    sourceInactiveObject->SetActive(false);
    sourceObject->SetActive(true);
    tickIcon->SetActive(false);
    animator->Restart("Appear");
    arrivedAt = Clock::RealSeconds() + arrivalSeconds;
    AudioManager::PlaySfx(hornClip);
}

// Waits until no popup is open, so that the player sees the boat leave.
Routine OrderSourceObject::SailAway() {
    sourceObject->SetActive(false);
    sourceInactiveObject->SetActive(true);
    departure->Restart("Moored");
    co_await Until([] { return UIHolder::Instance()->GetPopupActive() == 0; });
    if (!sourceInactiveObject->IsActiveSelf()) co_return;
    departure->Restart("Leave");
    AudioManager::PlaySfx(hornClip);
}

void OrderSourceObject::CheckTickIcon() {
    const auto board = OrderBoard(id).State();
    const auto canBeFilled = [](const auto& order) {
        return order->index < shownOrders && !order->isCompleted && !order->IsRefreshing() && OrderBoard::CanBeFilled(*order);
    };
    tickIcon->SetActive(board && Clock::RealSeconds() >= arrivedAt && std::ranges::any_of(board->orders, canBeFilled));
}

void OrderSourceObject::OnClick() {
    if (BuildingManager::Instance()->IsMovingState()) return;
    if (HasComplete()) OnClickInactiveSource();
    else onClickSource();
}

void OrderSourceObject::OnClickInactiveSource() {
    TradeBoatWaitUI::Instance()->Show(IfAlive(this, [this] { Refresh(); }));
}
