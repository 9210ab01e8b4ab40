// All that the villagers ask for. Each order earns their favour; whenever that fills the bar they bring a gift, and what
// is left over counts for the next one.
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
    void OnClickGiftBox();  // tells what the gift holds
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
    Handle<SceneObject> fillHolder;  // where the favour flies to
    Handle<SceneObject> blockTouch;  // while a reached goal is being paid
    Handle<ProgressBar> progress;
    Handle<PopupGiftInfo> popupGiftInfo;
    Sound appearClip;
    float cachePoint = 0;  // as the bar shows it
    RoutineHandle counting;
    DESCRIBE(TribalOrderUI, Popup, sourceId, requestTrades, fillHolder, blockTouch, progress, popupGiftInfo, appearClip, ShowStatic,
             OnClickGiftBox)
};
