/*
 * Recounts the claimable quests whenever progress, a completion, a new set or a click may have
 * changed them, and derives the icon's visibility, the badge and the automatic opening from the
 * result. The button keeps no count of its own; the one lasting mark is the panel's hasBeenShown.
 */
#include "game/quests/daily/DailyQuestButton.h"

#include "game/core/MessageManager.h"
#include "game/quests/daily/DailyQuestController.h"
#include "game/quests/daily/DailyQuestPanel.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/kit/HudIcon.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"

REGISTER(DailyQuestButton)

void DailyQuestButton::OnFirstFrame() {
    MessageManager::AddSubscriber(QenMessageType::OnProgressDailyQuest, this);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteDailyQuest, this);
    DailyQuestController::Get().onSetChanged.Add(this, &DailyQuestButton::CheckNotiActive);
    // Covers whatever happened before the subscriptions above, which report only later changes.
    CheckNotiActive();
}

void DailyQuestButton::OnClick() {
    DailyQuestPanel::Instance()->Show();
    CheckNotiActive();
}

void DailyQuestButton::CheckNotiActive() {
    const DailyQuestController& controller = DailyQuestController::Get();
    const auto claimable =
        std::ranges::count_if(DataWrapperQuest::GetActiveDailyQuests(), [&](const auto& quest) { return controller.CanClaim(quest->id); });
    Object().SetActive(controller.IsUnlocked());
    Get<HudIcon>()->ShowBadge(int(claimable));
    if (claimable > 0 && !DailyQuestPanel::hasBeenShown) QueuePanel();
}

void DailyQuestButton::QueuePanel() {
    // Set when the panel is queued, not when it opens, so that checks made in the meantime do not
    // queue it again.
    DailyQuestPanel::hasBeenShown = true;
    const auto isNoPanelActive = [] { return UIHolder::Instance()->GetPopupActive() == 0; };
    const auto isPanelClosed = [] { return !DailyQuestPanel::IsShowing(); };
    // The order of the two entries matters. This one has no action, only the condition that no
    // popup is active; the next one opens the panel, and its condition holds while the panel is
    // not showing.
    QueueShowManager::Instance()->Show("daily_quest_panel_wait", {}, isNoPanelActive);
    QueueShowManager::Instance()->Show("daily_quest_panel", [] { DailyQuestPanel::Instance()->Show(); }, isPanelClosed);
}
