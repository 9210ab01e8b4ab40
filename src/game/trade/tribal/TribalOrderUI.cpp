#include "game/trade/tribal/TribalOrderUI.h"

#include "game/core/MessageManager.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Strings.h"

REGISTER(TribalOrderUI)

void TribalOrderUI::Show() {
    if (Board().State()) Board().ReplaceUnknown();
    else Board().Renew();
    Open();
    CheckRefillOrder();
    CheckRenewOrders();
    popupGiftInfo->Object().SetActive(false);
    ShowPoints(float(Board().State()->point));
    if (IsGoalReached()) Reward();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnCompleteTradeOrder, this);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
    DataController::SaveData(true);
    AudioManager::PlaySfx(appearClip);
}

void TribalOrderUI::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnCompleteTradeOrder) return CheckRenewOrders();
    for (const auto& request : requestTrades)  // the missing items may have arrived in the meantime
        if (request->IsActive()) request->CheckReserves();
}

void TribalOrderUI::CheckRefillOrder() {
    if (Board().SecondsLeft() > 0) return;
    Board().State()->initTimeStamp = TimeManager::UnixTimeNow();
    for (const auto& request : requestTrades) request->TryRefresh(sourceId);
}

void TribalOrderUI::CheckRenewOrders() {
    const auto board = Board().State();
    if (board->CompleteCount() >= int(board->orders.size())) DataWrapperOrder::RenewOrderSource(sourceId, true);
    Init();
}

void TribalOrderUI::Init() {
    OrderRequest::ShowOrders(requestTrades, sourceId);
    blockTouch->SetActive(IsGoalReached());
    StopRoutine(counting);
    counting = StartRoutine(CountPoints());
}

// Moves the bar when the flying points have arrived there.
Routine TribalOrderUI::CountPoints() {
    constexpr float countingSeconds = 0.5f;
    co_await Seconds(1);
    const float from = cachePoint, to = float(Board().State()->point);
    for (float time = 0; time < countingSeconds; time += Clock::FrameSeconds()) {
        ShowPoints(std::lerp(from, to, time / countingSeconds));
        co_await NextFrame();
    }
    ShowPoints(to);
    if (IsGoalReached()) Reward();
}

void TribalOrderUI::ShowPoints(float points) {
    const int goal = std::max(1, Goal().point);
    cachePoint = points;
    progress->Show(std::min(1.0f, points / float(goal)),
                   Format("<color=#E72C26>{0}</color>/{1}", {std::to_string(std::lround(points)), std::to_string(goal)}));
}

void TribalOrderUI::Reward() {
    StopRoutine(counting);
    const OrderRewardData goal = Goal();
    Board().State()->point = std::max(0, Board().State()->point - goal.point);
    DataController::SaveData(true);
    RewardPanel::Show({goal.rewards, "tribal_order"}, [self = Handle<TribalOrderUI>(this)] {
        if (self && self->IsOpen()) self->CheckRenewOrders();
    });
}

void TribalOrderUI::OnClickGiftBox() { popupGiftInfo->Init(Goal().rewards); }
