// Completion of main quests, and what follows from it.
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/objects/resources/Mineral.h"
#include "game/online/AdjustController.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/quests/main/QuestElement.h"
#include "game/quests/main/QuestPanel.h"
#include "game/quests/main/QuestZoneComplete.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBridge.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperPlant.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/travel/MapCompletePanel.h"

namespace {
// ReportStart compares against this id to report the start of level 1 together with the first
// quest.
constexpr std::string_view firstQuest = "q1_01";
constexpr int taskPriority = 1;

// Returns whether the quest asks for a resource, or a material made only of resources, and none is left where the player can go.
bool HasRunOut(const QuestData& quest) {
    if (ConfigWrapperQuest::IsAutoQuest(quest.id)) return false;  // these quests repeat, and the same harvest would count again
    const auto material = ConfigWrapperItem::GetMaterialData(quest.requirement.id);
    // An id that is not a material counts as its own single source.
    const std::vector<std::string> sources = material ? material->createFrom : std::vector{quest.requirement.id};
    const MapManager& island = *MapManager::Instance();
    const auto isAtHand = [&](const Handle<Mineral>& one) { return one->IsUnlocked() && island.IsZoneUnlock(one->CurrentCellPos()); };
    // One source that is not a resource, or one mineral still at hand, is enough to answer no. If
    // a material needs r_a and r_b and an unlocked r_b stands in an open zone, it has not run out,
    // even with no r_a left.
    return std::ranges::all_of(sources, [&](const std::string& source) {
        return source.starts_with("r_") && std::ranges::none_of(island.GetMineralsById(source), isAtHand);
    });
}
}

// Ties the row to the listener, saved state and catalogue entry of its quest. Returns false if one
// of the three is absent, and then sets no callbacks. A quest that has a saved state but no
// catalogue entry is also removed from the save.
bool QuestElement::Bind() {
    questListener = QuestListener::Find(id);
    // Rows are reused, so the state and data of the previous quest are cleared before the first
    // early return.
    progress = {};
    data = {};
    if (!questListener) {
        LogError("No Quest Listener with id " + id);
        return false;
    }
    progress = questListener->Progress();
    if (!progress) return false;
    data = questListener->Data();
    if (!data) {
        DropUnknownQuest();
        return false;
    }
    // Capturing `this` is safe: the row releases its listener before it is destroyed.
    questListener->onCheckUpdateProgress = [this] {
        if (questListener) ShowProgress();
    };
    questListener->onCheckComplete = [this] { CheckComplete(); };
    return true;
}

// The field is emptied before Unsubscribe runs, so a second call does nothing. The local pointer
// keeps the listener alive until the call returns. The row's progress and data stay set, because
// the panel still reads the data to show the rewards.
void QuestElement::ReleaseListener() {
    if (const auto listener = std::exchange(questListener, nullptr)) listener->Unsubscribe();
}

void QuestElement::DropUnknownQuest() {
    std::erase_if(DataWrapperInfo::CurrentMap().questStates, [this](const auto& quest) { return quest->id == id; });
    DataController::SaveData(true);
}

void QuestElement::ReportStart() {
    // The flag belongs to the quest's state and is saved below, so binding the same quest to a row
    // again does not report a second start.
    if (std::exchange(progress->hasLog, true)) return;
    FirebaseServiceController::Instance()->LogQuest(id, true);
    VyrController::Instance()->TrackTask("ta_" + id, taskPriority, TaskQuestStatus::start);
    if (id == firstQuest && DataWrapperInfo::Level() == 1) {
        VyrController::Instance()->TrackLevel();
        FirebaseServiceController::Instance()->LogLevelStart();
    }
    DataController::SaveData(true);
}

// Such a quest only asks the player to come back on another day.
void QuestElement::CheckHiddenQuest() {
    if (data->requirement.id != Constants::ID::HIDDEN_QUEST_ID) return;
    // A quest spawned today stays open. On another day its progress jumps to the full count, so
    // the usual completion check can pass.
    if (TimeManager::IsToday(progress->spawnTimestamp)) return;
    progress->progress = data->requirement.count;
    ShowProgress();
    CheckComplete();
}

// Needs both the full count and a played dialog. A quest that reaches its count before its dialog
// has played stays open here, and TryForceCompleteWithoutDialog can finish it later.
bool QuestElement::CheckComplete() {
    if (!IsFulfilled() || !DataWrapperTutorialDialog::HasDialogPlayed(data->dialogId)) return false;
    CompleteQuest();
    return true;
}

// The panel's loop calls this when it has nothing to show. It leaves out the test for a played
// dialog that CheckComplete makes, so a fulfilled quest cannot hang on a dialog that did not play.
// Quests with no dialog id are left to CheckComplete.
bool QuestElement::TryForceCompleteWithoutDialog() {
    if (!data || data->dialogId.empty() || iconWait->IsActiveSelf() || !IsFulfilled()) return false;
    CompleteQuest();
    return true;
}

// Skips the tests for count and dialog, and fills the progress first so that the row does not
// finish with a partial count.
void QuestElement::CompleteAsIfFulfilled() {
    UpdateProgress(data->requirement.count, data->requirement.count);
    CompleteQuest();
}

// Marks the quest first, because its rewards may raise the level and complete other quests, which check this one.
void QuestElement::CompleteQuest() {
    // Nested calls for the same quest end here, so rewards and reports are not repeated.
    if (std::exchange(progress->isCompleted, true)) return;
    // Messages sent from here on, such as those caused by the rewards, no longer reach this quest.
    // The call may come from inside the listener's own HandleMessage, which holds a reference to
    // itself for that reason.
    ReleaseListener();
    VyrController::Instance()->LogFunnelFTUE(id + "_complete");
    DataWrapperQuest::CompleteQuest(id);
    // Stored before the row is queued for display, so the completion does not depend on the
    // animation being played.
    DataController::SaveData(true);
    // The panel's callback just queues the row. The flying rewards and the removal of the row
    // follow later in its routine.
    onComplete(*this);
    if (id == Constants::SpecialID::QUEST_KILN) DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::hudButton);
    MessageManager::SendMessage({QenMessageType::OnCompleteQuest, id});
    ReportCompletion();
    if (const auto island = ConfigWrapperMap::GetMapDataById(data->mapId); island && island->finalQuest == id) MapCompletePanel::Show();
    // Runs last, so the reports of this quest go out before those of the quests it completes.
    CheckAutoCompleteQuest();
}

void QuestElement::ReportCompletion() const {
    FirebaseServiceController::Instance()->LogQuest(id, false);
    AdjustController::LogCompleteQuest(id);
    VyrController::Instance()->TrackTask("ta_" + id, taskPriority, TaskQuestStatus::done);
}

// Completes the quests whose catalogue entry names this one in autoComplete. This can chain: if B
// names A and C names B, completing A completes B, whose own call completes C. A quest without a
// bound row is passed over.
void QuestElement::CheckAutoCompleteQuest() const {
    for (const auto& quest : DataWrapperQuest::GetAllActiveQuests()) {
        const auto row = QuestPanel::Instance()->GetQuestElement(quest->id);
        if (row && row->data && row->data->autoComplete == id) row->CompleteAsIfFulfilled();
    }
}

// Catches up on progress that no message delivered to the listener, using what the save and the
// map show now. The source depends on the type of quest. Afterwards the row is redrawn and may
// complete at once.
void QuestElement::WorkAround() {
    if (progress->isCompleted) return;
    switch (QuestType()) {
        case AchievementType::MiningResource:
        case AchievementType::ReceiveItem:
            // The counter also holds what was gathered before the quest began. It is used if the
            // catalogue asks for it, or if nothing is left to gather, since the quest could not be
            // finished otherwise.
            if (data->useAchievement || HasRunOut(*data)) CatchUpWithCounter();
            break;
        case AchievementType::StartCrafting:
        case AchievementType::ConsumeItem:
            if (data->useAchievement) CatchUpWithCounter();
            break;
        case AchievementType::BuildHouse: CatchUpWithBuilding(); break;
        case AchievementType::ReachZone:
            // Find also returns hidden zones, and a hidden zone counts as reached. If the map has
            // no zone for the quest, the progress stays as it is.
            if (const auto zone = QuestZoneComplete::Find(id); zone && !zone->IsActive()) progress->progress = 1;
            break;
        case AchievementType::CompleteQuest:
            if (DataWrapperQuest::IsQuestCompleted(data->requirement.id)) progress->progress = 1;
            break;
        default: break;
    }
    ShowProgress();
    CheckComplete();
    DataController::SaveData(true);
}

void QuestElement::CatchUpWithCounter() {
    // The larger value wins, so catching up cannot take progress away: 3 with a counter of 10
    // becomes 10, while 5 with a counter of 2 stays 5.
    progress->progress = std::max(progress->progress, DataWrapperQuest::GetAchievement(QuestType(), data->requirement.id)->count);
}

void QuestElement::CatchUpWithBuilding() {
    const std::string& target = data->requirement.id;
    // Farms are counted afresh, so two farms give 2 whatever the progress was. Other buildings use
    // their level and keep a higher progress. A bridge has no steps between: once unlocked it
    // gives the full count.
    if (target == Constants::ID::FARM_ID) progress->progress = int(DataWrapperPlant::GetFarms().size());
    else if (!target.starts_with("br_")) progress->progress = std::max(progress->progress, DataWrapperBuilding::GetBuildingLevel(target));
    else if (const auto bridge = DataWrapperBridge::GetBridgeState(target); bridge && bridge->isUnlocked)
        progress->progress = data->requirement.count;
}
