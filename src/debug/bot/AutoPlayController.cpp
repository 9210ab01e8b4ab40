#include "debug/bot/AutoPlayController.h"

#include "debug/bot/AutoPlayFindPathToObject.h"
#include "debug/bot/AutoPlayNone.h"
#include "debug/bot/AutoPlayTut.h"
#include "debug/bot/AutoPlayUnlockZone.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/bot/tasks/AutoPlayBuildingQuest.h"
#include "debug/bot/tasks/AutoPlayConsumeItemQuest.h"
#include "debug/bot/tasks/AutoPlayCraftQuest.h"
#include "debug/bot/tasks/AutoPlayHarvestQuest.h"
#include "debug/bot/tasks/AutoPlayReachZoneQuest.h"
#include "debug/bot/tasks/AutoPlayReceiveItemQuest.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/hud/levelup/LevelupUI.h"
#include "game/quests/main/QuestPanel.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/Popup.h"
#include "game/shell/scenes/SceneController.h"
#include "game/story/DialogController.h"

REGISTER(AutoPlayController)

namespace {
bool HasState(const QuestData& quest) { return quest.type >= 0 && quest.type <= int(AchievementType::ReachZone); }
bool IsIntroduced(const QuestData& quest) { return DataWrapperTutorialDialog::HasDialogPlayed(quest.dialogId); }
}

void AutoPlayController::OnCreated() {
    Register(this);
    BuildStates();
}

void AutoPlayController::BuildStates() {
    Object().name = StaticType().name;
    CreateAutoPlayState<AutoPlayNone>(std::string(idle));
    GetState<AutoPlayNone>().Object().MoveToFirst();
    CreateAutoPlayState<AutoPlayReceiveItemQuest>();
    CreateAutoPlayState<AutoPlayHarvestQuest>();
    CreateAutoPlayState<AutoPlayCraftQuest>();
    CreateAutoPlayState<AutoPlayBuildingQuest>();
    CreateAutoPlayState<AutoPlayTut>();
    CreateAutoPlayState<AutoPlayFindPathToObject>();
    CreateAutoPlayState<AutoPlayConsumeItemQuest>();
    CreateAutoPlayState<AutoPlayReachZoneQuest>();
    CreateAutoPlayState<AutoPlayUnlockZone>();
}

SceneObject& AutoPlayController::AddStateObject(std::string name) {
    SceneObject& state = Object().GetScene()->NewObject(std::move(name));
    state.SetActive(false);
    state.SetParent(&Object());
    return state;
}

int AutoPlayController::PlayerProgress() { return DataWrapperInfo::Level() + int(DataWrapperQuest::GetAllCompleteQuest().size()); }

bool AutoPlayController::HasCompletedFirstLessons() { return DataWrapperTutorialDialog::HasTutorialPlayed("tt2_9"); }

bool AutoPlayController::IsBeingTaught() {
    return DialogController::Instance()->Popup().IsActive() || RunningTutorial::Any() || !HasCompletedFirstLessons() ||
           LevelupUI::IsShowing();
}

Routine AutoPlayController::Control() {
    CurrentState() = idle;
    for (;; co_await NextFrame()) {
        // While the player sails, the save already names the next island, but the old one is still loaded.
        if (!*active || !SceneController::Instance().CanLoadScene()) BecomeIdle();
        else if (IsBeingTaught()) Change(GetState<AutoPlayTut>().Object());
        else if (CurrentState() == idle) ChooseQuest();
    }
}

Record<QuestState> AutoPlayController::NextQuest() const {
    for (const auto& quest : DataWrapperQuest::GetAllActiveQuests()) {
        if (quest->id.starts_with("qs_")) continue;
        if (const auto passed = passedOver.find(quest->id); passed != passedOver.end() && passed->second == PlayerProgress()) continue;
        if (const auto data = ConfigWrapperQuest::GetQuestData(quest->id); data && (!IsIntroduced(*data) || HasState(*data))) return quest;
    }
    return {};
}

void AutoPlayController::ChooseQuest() {
    const Record<QuestState> quest = NextQuest();
    if (!quest) return;
    chosenQuest = quest->id;
    if (IsIntroduced(*ConfigWrapperQuest::GetQuestData(quest->id))) WorkOn(quest);
    else if (const auto row = QuestPanel::Instance()->GetQuestElement(quest->id)) row->OnClick();
}

void AutoPlayController::WorkOn(const Record<QuestState>& quest) {
    const auto data = ConfigWrapperQuest::GetQuestData(quest->id);
    switch (AchievementType(data->type)) {
        case AchievementType::MiningResource: return GetState<AutoPlayHarvestQuest>().Activate(data, quest);
        case AchievementType::ReceiveItem: return GetState<AutoPlayReceiveItemQuest>().Activate(data, quest);
        case AchievementType::BuildHouse: return GetState<AutoPlayBuildingQuest>().Activate(data, quest);
        case AchievementType::StartCrafting: return GetState<AutoPlayCraftQuest>().Activate(data, quest);
        case AchievementType::ConsumeItem: return GetState<AutoPlayConsumeItemQuest>().Activate(data, quest);
        case AchievementType::ReachZone: return GetState<AutoPlayReachZoneQuest>().Activate(quest);
        default: return;
    }
}

void AutoPlayController::SkipQuest() {
    LogInfo("[Bot] skips " + chosenQuest + " in state " + Current()->name);
    passedOver[chosenQuest] = PlayerProgress();
    AutoPlayUtils::CloseAllPopup();
    BecomeIdle();
}

bool AutoPlayController::IsOutOfWork() const { return CurrentState() == idle && !IsBeingTaught() && !NextQuest(); }
