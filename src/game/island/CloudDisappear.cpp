/*
 * Removes a group of clouds once the event chosen in its fields has happened. It first checks
 * whether this is already the case, and only otherwise subscribes to the event. HasHappened reads
 * the saved progress or the map, while IsAwaited judges an arriving message, so a new kind of
 * event needs a case in both.
 */
#include "game/island/CloudDisappear.h"

#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "runtime/drawing/DrawingTweens.h"
#include "runtime/drawing/SpriteRenderer.h"

REGISTER(CloudDisappear)

void CloudDisappear::OnFirstFrame() { StartRoutine(WaitForEvent()); }

Routine CloudDisappear::WaitForEvent() {
    // Without the tutorial there is nobody to guide, so the group goes before it subscribes to
    // anything.
    if (PlayerPrefController::SkipTutorial) {
        Destroy(Object());
        co_return;
    }
    co_await NextFrame();
    // An event from an earlier session may not be announced again, so the group would stay if it
    // only waited for a message.
    if (HasHappened()) {
        Destroy(Object());
        co_return;
    }
    // Nothing is awaited between the check and the subscriptions, so the routine cannot be
    // suspended there and miss an event.
    MessageManager::SubscribeWhileEnabled(eventToDisappear, this);
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnSkipTutorial, this);
}

bool CloudDisappear::HasHappened() const {
    switch (eventToDisappear) {
        // A resource that is no longer on its cell counts as harvested.
        case QenMessageType::OnMiningResource: return !MapManager::Instance()->GetMineral<GridObject>(cell);
        case QenMessageType::OnBuildHouse:
            // Ids with the prefix "br_" belong to bridges, which are either unlocked or not.
            // Everything else is compared by level.
            if (!id.starts_with("br_")) return DataWrapperBuilding::GetBuildingLevel(id) >= value;
            if (const auto bridge = DataWrapperBridge::GetBridgeState(id)) return bridge->isUnlocked;
            return false;
        case QenMessageType::OnCompleteQuest: return DataWrapperQuest::IsQuestCompleted(id);
        case QenMessageType::OnLevelUp: return DataWrapperInfo::Level() >= value;
        case QenMessageType::OnCompleteTutorial: return DataWrapperTutorialDialog::HasTutorialPlayed(id);
        case QenMessageType::OnCompleteDialog: return DataWrapperTutorialDialog::HasDialogPlayed(id);
        default: return false;
    }
}

bool CloudDisappear::IsAwaited(const Message& message) const {
    switch (message.type) {
        // The cell is the second value of the message. The count is checked first, because a
        // message may carry fewer values.
        case QenMessageType::OnMiningResource: return message.Count() >= 2 && message.Get<Vector2Int>(1) == cell;
        // A higher level counts too: with `value` 2, a message about level 3 also removes the
        // clouds.
        case QenMessageType::OnBuildHouse: return message.Get<std::string>(0) == id && message.Get<int>(1) >= value;
        case QenMessageType::OnLevelUp: return DataWrapperInfo::Level() >= value;
        case QenMessageType::OnCompleteQuest:
        case QenMessageType::OnCompleteTutorial:
        case QenMessageType::OnCompleteDialog: return message.Get<std::string>(0) == id;
        default: return false;
    }
}

void CloudDisappear::HandleMessage(const Message& message) {
    // Skipping the tutorial removes the group immediately, without the fade.
    if (message.type == QenMessageType::OnSkipTutorial) Destroy(Object());
    else if (IsAwaited(message)) Disappear();
}

void CloudDisappear::Disappear() {
    constexpr float seconds = 0.4f;
    // The group exists for another 0.4 seconds while it fades. Without unsubscribing, another
    // message could start the removal again.
    MessageManager::RemoveSubscriber(eventToDisappear, this);
    MessageManager::RemoveSubscriber(QenMessageType::OnSkipTutorial, this);
    for (const Handle<SpriteRenderer>& picture : Object().GetAllInChildren<SpriteRenderer>()) FadeTo(*picture, 0, seconds);
    Destroy(Object(), seconds);
}
