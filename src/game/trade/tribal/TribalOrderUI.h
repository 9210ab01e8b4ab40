// Popup with the villagers' orders. Each order gives points. When they fill the bar, the player gets a gift, and the
// remaining points count towards the next one.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/shell/kit/ProgressBar.h"
#include "game/shell/popups/Popup.h"
#include "game/trade/tribal/TribalRequestElement.h"

class TribalOrderUI : public BasePopup<TribalOrderUI>, public IMessageHandle {
public:
    void Show();
    void ShowStatic() { Instance()->Show(); }
    void OnClickGiftBox();  // shows the contents of the gift
    SceneObject& FillHolder() const { return *fillHolder; }

    void HandleMessage(const Message& message) override;

private:
    OrderBoard Board() const { return OrderBoard(sourceId); }
    OrderRewardData Goal() const { return Board().Data()->orderRewards.at(0); }
    bool IsGoalReached() const { return Board().State()->point >= Goal().point; }
    void Init();
    void CheckRefillOrder();
    void CheckRenewOrders();
    Routine CountPoints();
    void ShowPoints(float points);
    void Reward();

    std::string sourceId = "os_2";
    std::vector<Handle<TribalRequestElement>> requestTrades;
    Handle<SceneObject> fillHolder;  // target of the flying points
    Handle<SceneObject> blockTouch;  // active while the gift is being given
    Handle<ProgressBar> progress;
    Handle<PopupGiftInfo> popupGiftInfo;
    Sound appearClip;
    float cachePoint = 0;  // the points that the bar shows
    RoutineHandle counting;
    DESCRIBE(TribalOrderUI, Popup, sourceId, requestTrades, fillHolder, blockTouch, progress, popupGiftInfo, appearClip, ShowStatic,
             OnClickGiftBox)
};
