#include "game/trade/boat/TradeBoatUI.h"

#include "game/catalog/items/ConfigWrapperOrder.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/PopupGift.h"
#include "game/save/DataController.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/trade/OrderSourceObject.h"
#include "runtime/scene/Tweens.h"

REGISTER(TradeBoatUI)

namespace {
constexpr std::array boxPoints{4, 6, 8, 10};
constexpr int fullHold = boxPoints.back();

std::size_t BoxNumberOf(int points) { return std::size_t(std::ranges::find(boxPoints, points) - boxPoints.begin()); }
}

void TradeBoatUI::Initialize() {
    for (const auto& request : requestTrades)
        request->SubscribeOnClickAction([info = popupInfo](const std::string& id, SceneObject& slot) { info->Init(id, slot); });
}

void TradeBoatUI::Show() {
    Board().Prepare();
    Open();
    popupGiftInfo->Object().SetActive(false);
    StopAllRoutines();
    StartRoutine(CountDownReset());
    InitPanel();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnCompleteTradeOrder, this);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnDataChange, this);
    DataController::SaveData(true);
    AudioManager::PlaySfx(appearClip);
}

void TradeBoatUI::InitPanel() {
    const int points = TotalPoint();
    for (int pip = 0; const auto& image : requestCountImages) image->SetSprite(pip++ < points ? requestCountDone : requestCountNotDone);
    CheckImageGiftActive();
    popupInfo->Object().SetActive(false);
    panelActive->SetActive(points < fullHold);
    panelComplete->SetActive(points >= fullHold);
    if (points >= fullHold) return;
    OrderRequest::ShowOrders(requestTrades, sourceId);
    for (const auto& request : requestTrades) request->DelayAfterCompleteTrade();
    CheckSpawnPassiveTutorial();
}

void TradeBoatUI::CheckImageGiftActive() {
    for (const int points : boxPoints) {
        const bool isEarned = TotalPoint() >= points;
        imageRewardBoxes.at(BoxNumberOf(points))->SetActive(!isEarned);
        imageEarnedBoxes.at(BoxNumberOf(points))->SetActive(isEarned);
    }
}

void TradeBoatUI::CheckSpawnPassiveTutorial() {
    if (passiveTutObject) return;
    const auto ready = std::ranges::find_if(requestTrades, [](const auto& request) { return request->CanGive(); });
    if (ready != requestTrades.end()) passiveTutObject = PassiveTutorialObject::Spawn(Hint::fillOrder, (*ready)->GiveButton());
}

Routine TradeBoatUI::CountDownReset() {
    while (true) {
        if (Board().SecondsLeft() == 0) {
            Board().Renew();
            InitPanel();
        }
        for (const auto& text : {textTimeReset, textTimeResetComplete}) text->SetText(Utils::FormatTimeSecond(Board().SecondsLeft()));
        co_await RealSeconds(1);
    }
}

void TradeBoatUI::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnDataChange) {
        // The missing items may have arrived, for example from a gift box or the shop.
        for (const auto& request : requestTrades)
            if (request->IsActive()) request->CheckReserves();
        return CheckSpawnPassiveTutorial();
    }
    if (message.Get<std::string>(0) != sourceId) return;
    if (const auto pip = std::size_t(TotalPoint() - 1); pip < requestCountImages.size())
        PunchScale(requestCountImages[pip]->Object(), {0.6f, 0.6f}, 0.45f);
    Reward(TotalPoint());
    InitPanel();
}

Found<OrderRewardData> TradeBoatUI::BoxAt(int points) const {
    if (BoxNumberOf(points) == boxPoints.size()) return {};
    return ConfigWrapperOrder::GetOrderRewardData(sourceId, ConfigWrapperOrder::GetOrderRewardId(sourceId, points));
}

void TradeBoatUI::Reward(int points) {
    const auto box = BoxAt(points);
    if (!box) return;
    const int number = int(BoxNumberOf(points));
    const std::string source = "trade_boat_box_" + std::to_string(number), counted = "order_" + std::to_string(points);
    AudioManager::PlaySfx(rewardClip);
    PopupGift::Init({box->rewards, source}, number);
    if (const auto log = FirebaseServiceController::Instance()) log->LogTradeBoat(source);
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, counted, 1});
    DataWrapperQuest::GetAchievement(AchievementType::ReceiveItem, counted)->count++;
    DataController::SaveData(true);
}

void TradeBoatUI::OnClickGiftBox(int points) {
    const auto box = BoxAt(points);
    if (!box) return;
    popupGiftInfo->ShowAt(*imageRewardBoxes.at(BoxNumberOf(points)), box->rewards);
}

void TradeBoatUI::Close() {
    AudioManager::PlaySfx(disappearClip);
    RunTweenClosePopup();
}

void TradeBoatUI::OnTweenComplete() {
    Popup::OnTweenComplete();
    if (const auto boat = OrderSourceObject::Find(sourceId); boat && panelComplete->IsActiveSelf()) boat->OnClickInactiveSource();
}
