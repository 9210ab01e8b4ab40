// Popup of the trade boat. It shows four requests at a time. The boat leaves after ten filled requests, and gives a
// gift box after 4, 6, 8 and 10.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/popups/Popup.h"
#include "game/trade/boat/PopupInfo.h"
#include "game/trade/boat/RequestTrade.h"

class TradeBoatUI : public BasePopup<TradeBoatUI>, public IMessageHandle {
public:
    void Initialize() override;
    void Show();
    void ShowStatic() { Instance()->Show(); }
    void Close();
    void OnClickClose() override { Close(); }
    // Shows the contents of the box for this number of points.
    void OnClickGiftBox(int points);
    int TotalPoint() const { return Board().State()->point; }

    void HandleMessage(const Message& message) override;

private:
    OrderBoard Board() const { return OrderBoard(sourceId); }
    Found<OrderRewardData> BoxAt(int points) const;
    void InitPanel();
    void CheckImageGiftActive();
    void CheckSpawnPassiveTutorial();
    void Reward(int points);
    Routine CountDownReset();
    void OnTweenComplete() override;

    std::string sourceId = "os_1";
    std::vector<Handle<RequestTrade>> requestTrades;
    std::vector<Handle<Image>> requestCountImages;
    Sprite requestCountDone, requestCountNotDone;
    std::vector<Handle<SceneObject>> imageRewardBoxes, imageEarnedBoxes;
    Handle<SceneObject> panelActive, panelComplete;
    Handle<Text> textTimeReset, textTimeResetComplete;
    Handle<PopupInfo> popupInfo;
    Handle<PopupGiftInfo> popupGiftInfo;
    Sound appearClip, disappearClip, rewardClip;
    Handle<PassiveTutorialObject> passiveTutObject;
    DESCRIBE(TradeBoatUI, Popup, sourceId, requestTrades, requestCountImages, requestCountDone, requestCountNotDone, imageRewardBoxes,
             imageEarnedBoxes, panelActive, panelComplete, textTimeReset, textTimeResetComplete, popupInfo, popupGiftInfo, appearClip,
             disappearClip, rewardClip, ShowStatic, Close, OnClickGiftBox)
};
