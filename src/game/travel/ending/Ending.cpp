/*
 * Waits for the closing dialog of the island, then runs the celebration as an entry of the popup
 * queue. A flag in the save decides whether the component listens at all. The celebration blocks
 * input during the fireworks, opens the panel, saves the flag, and reports its end through isOver
 * once the panel is closed.
 */
#include "game/travel/ending/Ending.h"

#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/save/DataController.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "game/travel/ClosingDialog.h"
#include "game/travel/ending/EndingPanel.h"

REGISTER(Ending)

namespace {
const std::string endingSeen = "ending_seen";
}

void Ending::OnEnabled() {
    if (Contains(DataController::Data().flags, endingSeen)) return;
    MessageManager::AddSubscriber(QenMessageType::OnCompleteDialog, this);
}

void Ending::HandleMessage(const Message& message) {
    const std::string closingDialog = ClosingDialog::OfThisIsland();
    // Other dialogs are ignored and leave the subscription in place. An empty name means that
    // there is no closing dialog to wait for.
    if (closingDialog.empty() || message.Get<std::string>(0) != closingDialog) return;
    MessageManager::RemoveSubscriber(QenMessageType::OnCompleteDialog, this);
    // The queue gets the start of the celebration and a test for its end. isOver must therefore
    // become true on the normal way through Celebrate, or the entry would not count as finished.
    QueueShowManager::Instance()->ShowFirst("ending", [this] { StartRoutine(Celebrate()); }, [this] { return isOver; });
}

Routine Ending::Celebrate() {
    constexpr float cameraSeconds = 2;
    // Both blocks are registered under the fireworks object, so the same object has to be passed
    // to release them below, before the panel needs the player's taps.
    UIHolder::Instance()->SubscribeUIInactiveFactor(*fireworks);
    TouchInputHelper::Instance()->SubscribeTouchBlocker(*fireworks);
    CameraController::Instance()->MoveTo(fireworks->Position(), cameraSeconds);
    CameraController::Instance()->Zoom(CameraController::overview, cameraSeconds);
    fireworks->SetActive(true);
    AudioManager::PlaySfx(fanfare);
    co_await Seconds(seconds);

    UIHolder::Instance()->UnsubscribeUIInactiveFactor(*fireworks);
    TouchInputHelper::Instance()->UnsubscribeTouchBlocker(*fireworks);
    EndingPanel::Instance()->Open();
    // Set only after the fireworks: if the player leaves during them, the flag is missing and
    // OnEnabled subscribes again at the next visit.
    DataController::Data().flags.push_back(endingSeen);
    DataController::SaveData(false);
    co_await Until([] { return !EndingPanel::IsShowing(); });
    isOver = true;
}
