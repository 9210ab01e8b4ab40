/*
 * Leads the decor quests from hidden to running. OnCreated subscribes to whatever is still
 * missing, first the level and then the unlocking quest, and HandleMessage moves on from one to
 * the other. Once unlocked, InitDecorQuest creates listeners for the known quests, and
 * SpawnNewQuest adds those for quests that begin later. A saved flag, shared by Begin and
 * HandleMessage, limits the automatic opening to one time.
 */
#include "game/quests/decor/DecorQuestController.h"

#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/quests/decor/DecorQuestPanel.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/QueueShowManager.h"

REGISTER(DecorQuestController)

namespace {
constexpr FlagPreference isFirstShow{"is_first_show_decor_quest", true};

void AddNewRows() { DecorQuestPanel::Instance()->SpawnNewQuestElement(); }
}

bool DecorQuestController::HasLevel() const { return DataWrapperInfo::Level() >= unlockLevel; }
bool DecorQuestController::IsUnlocked() const { return DataWrapperQuest::IsQuestCompleted(questIdRequire); }
bool DecorQuestController::IsPopupInactive() { return !DecorQuestPanel::IsShowing(); }

void DecorQuestController::OnCreated() {
    if (!HasLevel()) {
        // The subscription is made before the object is hidden, because the level message is what
        // shows it again.
        MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
        Object().SetActive(false);
    } else if (!IsUnlocked()) MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
}

void DecorQuestController::OnEnabled() {
    MessageManager::AddSubscriber(QenMessageType::OnCompleteDecorQuest, this);
    noti->SetActive(false);
    DelayInvoke([this] { Begin(); }, 0.1);
}

void DecorQuestController::Begin() {
    InitDecorQuest();
    StartRoutine(KeepBadge());
    if (!HasLevel() || !IsUnlocked() || !isFirstShow) return;
    // The queue may call this later, when the controller no longer exists, hence the guard.
    const auto open = IfAlive(this, [this] { OnClick(); });
    QueueShowManager::Instance()->Show("decor_quest_panel", open, IsPopupInactive);
    // Cleared when the popup is queued, not when it appears, so that HandleMessage does not open
    // it a second time.
    isFirstShow = false;
}

void DecorQuestController::HandleMessage(const Message& message) {
    using enum QenMessageType;
    // The row sends this message before it completes the step. The delay lets the saved step
    // change first, so that the search for new quests sees the new state.
    if (message.type == OnCompleteDecorQuest) DelayInvoke([this] { SpawnNewQuest(); }, 0.1);
    else if (message.type == OnCompleteQuest && message.Get<std::string>(0) == questIdRequire) {
        // Only the one unlocking quest matters, so other completed quests leave the subscription
        // in place.
        MessageManager::RemoveSubscriber(OnCompleteQuest, this);
        if (!isFirstShow) return;
        isFirstShow = false;
        OnClick();
    } else if (message.type == OnLevelUp && HasLevel()) {
        MessageManager::RemoveSubscriber(OnLevelUp, this);
        MessageManager::AddSubscriber(OnCompleteQuest, this);
        Object().SetActive(true);
    }
}

void DecorQuestController::OnClick() {
    if (!IsUnlocked()) return Notify::Instance()->Show(GameUtils::GetTranslateText("Not unlocked"), 3);
    InitDecorQuest();
    DecorQuestPanel::Instance()->Show(idBuilding);
}

void DecorQuestController::InitDecorQuest() {
    // The order of the conditions matters: while the list is locked, the flag is not touched, and
    // a later call can still initialize. After that, repeated calls from OnClick do nothing, which
    // avoids duplicate listeners.
    if (!IsUnlocked() || std::exchange(isInitialized, true)) return;
    DataWrapperQuest::InitDecorQuest();
    ListenFor(DecorQuestListener::KnownQuests());
    SpawnNewQuest();
}

void DecorQuestController::ListenFor(const RecordList<DecorQuestStateElement>& quests) {
    for (const auto& quest : quests) listeners.push_back(std::make_shared<DecorQuestListener>(quest));
}

void DecorQuestController::SpawnNewQuest() {
    // Only the quests returned here get new listeners, as the earlier ones have theirs already.
    ListenFor(DataWrapperQuest::SpawnNewQuest());
    for (const auto& obstacle : MapManager::Instance()->GetAllBuildingOnMap<Obstacle>()) obstacle->ShowNotice();
    try {
        AddNewRows();
    } catch (const std::exception&) {  // the UI may not be loaded yet
        DelayInvoke(AddNewRows, 1);
    }
}

Routine DecorQuestController::KeepBadge() {
    // The badge is polled once a second, so it can lag behind a claim by about that long.
    while (true) {
        co_await Seconds(1);
        noti->SetActive(
            std::ranges::any_of(DecorQuestListener::KnownQuests(), [](const auto& quest) { return DecorQuestListener::CanClaim(*quest); }));
    }
}
