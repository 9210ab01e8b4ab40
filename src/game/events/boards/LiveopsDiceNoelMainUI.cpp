/*
 * Runs the winter board's buttons, its point display and the sale that may open by itself.
 * OnEnabled subscribes to the controller's events and to two global messages; after that, point
 * and data changes lead to Refresh, and a purchase updates the throws and the sale button. The
 * popups opened from here are closed again by CloseOwnPopups.
 */
#include "game/events/boards/LiveopsDiceNoelMainUI.h"

#include "game/core/MessageManager.h"
#include "game/events/boards/DiceAdapters.h"
#include "game/events/boards/LiveopsDiceBuyRollUI.h"
#include "game/events/boards/LiveopsDiceMilestoneUI.h"
#include "game/events/boards/SaleDiceNoelPopup.h"
#include "game/save/DataController.h"
#include "game/shell/RunningTutorial.h"

REGISTER(LiveopsDiceNoelMainUI)

namespace {
LiveopsDiceNoelController& Winter() { return LiveopsDiceNoelController::Instance(); }

template<class T> void CloseIfOpen() {
    // Instance is asked for only if the popup is showing.
    if (T::IsShowing()) T::Instance()->AutoClose();
}
}

DiceEvent& LiveopsDiceNoelMainUI::Board() const { return Winter(); }
std::vector<std::pair<std::string, Handle<SceneObject>>> LiveopsDiceNoelMainUI::RewardTargets() const {
    // Points belong to the shop's button, and throws held as an item to the roll button.
    return {{Winter().pointId, btnMileStone}, {std::string(LiveopsConstants::DICE_NOEL_ROLL_ID), btnRoll}};
}

void LiveopsDiceNoelMainUI::OnEnabled() {
    DiceBoardUI::OnEnabled();
    // Everything below reads the event's data or times, so an inactive event gets no subscriptions
    // and no countdown.
    if (!Winter().IsActive()) return;
    Winter().onUpdatePoint.Add(this, &LiveopsDiceNoelMainUI::Refresh);
    Winter().onLevelUpMilestone.Add(this, [this] {
        if (Winter().IsLadderDone()) SetupCells();  // everything is bought, so the cells give energy instead of points
    });
    MessageManager::AddSubscriber(QenMessageType::OnBuyIAP, this);
    MessageManager::AddSubscriber(QenMessageType::OnDataChange, this);
    // The sale button is otherwise checked only on enabling and after a message, so the end of the
    // countdown has to hide it.
    textCountDownSale->CountDownTo(Winter().EndTime(), std::int64_t(Winter().Duration()) * 60, [this] { btnSale->SetActive(false); });
    // Must come before the test of btnSale below, which reads the state set here.
    CheckSaleActive();
    // During a tutorial the sale does not open, and its automatic showing is kept for a later
    // visit. ShouldShowItself is tested last because it uses that showing up, which must not
    // happen while the button is hidden.
    if (RunningTutorial::Any()) SaleDiceNoelPopup::ShowItselfLater();
    else if (btnSale->IsActiveSelf() && SaleDiceNoelPopup::ShouldShowItself()) OnClickSale();
}

void LiveopsDiceNoelMainUI::HandleMessage(const Message& message) {
    if (!Winter().IsActive()) return;
    // A data change needs only the points and the badge; the lines below are for a purchase.
    if (message.type == QenMessageType::OnDataChange) return Refresh();
    UpdateRollCount();
    // The delay lets the check see a cooldown that is recorded shortly after this message.
    DelayInvoke([this] { CheckSaleActive(); }, 0.1);
}

void LiveopsDiceNoelMainUI::Refresh() {
    // While the board is not at rest, the old number stays on screen even if the saved points have
    // already changed.
    if (!IsAtRest() || !Winter().IsActive()) return;
    textPoint->SetText(std::to_string(Winter().Data()->currentPoint));
    notiMilestone->Object().SetActive(Winter().CanBuyAny());
}

void LiveopsDiceNoelMainUI::CheckSaleActive() { btnSale->SetActive(SaleDiceNoelPopup::IsOffered()); }

void LiveopsDiceNoelMainUI::OnClickBuyRoll() { LiveopsDiceBuyRollUI::Instance()->Show(); }
void LiveopsDiceNoelMainUI::OnClickMilestoneUI() { LiveopsDiceMilestoneUI::Instance()->Show(); }
void LiveopsDiceNoelMainUI::OnClickSale() { SaleDiceNoelPopup::Instance()->Show(); }

void LiveopsDiceNoelMainUI::CloseOwnPopups() {
    CloseIfOpen<LiveopsDiceBuyRollUI>();
    CloseIfOpen<LiveopsDiceMilestoneUI>();
    CloseIfOpen<SaleDiceNoelPopup>();
}
