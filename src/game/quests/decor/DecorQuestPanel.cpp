/*
 * Keeps one row per known decor quest and shows them with the building's level. Show selects the
 * building and refreshes everything. After that, completion messages put experience into expQueue,
 * which waits there for the level bar, while a routine started in OnEnabled retries claimed steps
 * every second until the last level. The flying reward of a claim is only an effect; the amount
 * that counts is added in HandleMessage.
 */
#include "game/quests/decor/DecorQuestPanel.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/characters/CharacterController.h"
#include "game/core/MessageManager.h"
#include "game/quests/QuestGoal.h"
#include "game/quests/decor/DecorQuestListener.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/story/DialogController.h"

REGISTER(DecorQuestPanel)

void DecorQuestPanel::SpawnNewQuestElement() {
    for (const auto& quest : DecorQuestListener::KnownQuests()) {
        // Skipping quests that already have a row makes it possible to call this again whenever
        // new quests may have begun.
        if (elements.contains(quest->id)) continue;
        const auto row = Instantiate(elementTemplate, elementHolder.Peek())->Get<DecorQuestElement>();
        row->InitData(quest->id, [this] { OnClickClose(); }, [this](DecorQuestElement& claimed) { OnCompleteQuest(claimed); });
        elements.emplace(quest->id, row);
        if (IsActive()) row->UpdateProgress();
    }
    if (IsActive()) StartRoutine(SortQuestElement());
}

void DecorQuestPanel::Show(const std::string& id) {
    // Stored first, because ShowLevel builds the icon from it and AdvanceWaitingSteps passes it
    // back to Show.
    buildingId = id;
    if (!IsOpen()) Open();
    StartRoutine(SortQuestElement());
    textName->SetKey("name_" + id);
    textDescription->SetKey("des_" + id);
    // A negative level becomes 0 and is saved at once, before the experience and the level are
    // worked out from it.
    if (Level() < 0) {
        DataWrapperBuilding::GetBuildingState(id)->level = 0;
        DataController::SaveData(true);
    }
    RevalidateExp();
    ShowLevel();
    for (const auto& [questId, row] : elements) {
        // Claimed or completed rows are initialized again; for the others a new progress value is
        // enough.
        if (row->State->claimedStep || row->State->IsCompleted()) row->Init();
        else row->UpdateProgress();
    }
    // The handle guards against a second routine filling the same bar when Show is called
    // repeatedly.
    if (!levelBar) levelBar = StartRoutine(FillLevelBar());
    CheckShowPassiveTut();
    popupGiftInfo->Object().SetActive(false);
    DelayInvoke([this] { listQuest->SetNormalizedPosition({0, 1}); });
}

void DecorQuestPanel::ShowLevel() {
    textLevel->SetText(GameUtils::GetTranslateText("Level") + " " + std::to_string(Level()));
    SpriteController::ShowIcon(iconBuilding, QuestGoal::IconId({buildingId, Level()}));
    btnActivate->SetActive(Level() > 0);
    panelProgress->SetActive(!IsMaxLevel());
    panelDone->SetActive(IsMaxLevel());
    // After the last level there is no next requirement to measure the bar against.
    if (!IsMaxLevel()) sliderProgress->Show(SavedExp(), RequirementOf(Level() + 1));
}

void DecorQuestPanel::OnEnabled() {
    Popup::OnEnabled();
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnCompleteDecorQuest, this);
    StartRoutine(AdvanceWaitingSteps());
}

void DecorQuestPanel::OnTweenComplete() {
    Popup::OnTweenComplete();
    onClosed();
}

void DecorQuestPanel::OnCompleteQuest(DecorQuestElement& row) {
    const CountObject experience{"decor_quest_exp", row.State->CurrentStepData().exp};
    ItemProp::SpawnTo(sliderProgress->Object(), experience, ItemProp::OnScreen(row.RewardIcon()), true);
    AudioManager::PlaySfx(claimClip);
}

void DecorQuestPanel::HandleMessage(const Message& message) {
    if (passiveTutObject) passiveTutObject->Remove();
    expQueue += DataWrapperQuest::GetDecorQuestState(message.Get<std::string>(0))->CurrentStepData().exp;
}

// Advances claimed quests whose next step had to wait for other quests.
Routine DecorQuestPanel::AdvanceWaitingSteps() {
    co_await Seconds(0.1);
    while (!IsMaxLevel()) {
        bool areAllClaimed = true;
        for (const auto& [id, row] : elements) {
            // One row that is unclaimed or not reached is enough to clear areAllClaimed and so
            // prevent the refresh below.
            if (row->State->claimedStep && DecorQuestListener::IsReached(*row->State)) DataWrapperQuest::IncreaseDecorQuestStep(id);
            else areAllClaimed = false;
        }
        // Waits until the queued experience has been used up, so that the refresh does not
        // interrupt the filling bar.
        if (areAllClaimed && expQueue <= 0 && IsOpen()) Show(buildingId);
        co_await Seconds(1);
    }
}

// Updates all rows, because one claim may have advanced other quests.
Routine DecorQuestPanel::SortQuestElement() {
    co_await RealSeconds(0.2);
    for (const auto& [id, row] : elements) row->Init();
}

void DecorQuestPanel::CheckShowPassiveTut() {
    // The test for empty `elements` also protects Child(0) below, which needs at least one row.
    if (hasClaimedOnce || passiveTutObject || elements.empty()) return;
    const auto first = elementHolder->Child(0).Get<DecorQuestElement>();
    if (!DecorQuestListener::CanClaim(*first->State)) return;
    passiveTutObject = Instantiate(hintTemplate, &Object())->Get<PassiveTutorialObject>();
    passiveTutObject->Init({}, {0.7f, 0.7f}, &first->ClaimButton());
}

void DecorQuestPanel::OnClickActive() {
    OnClickClose();
    CharacterController::Instance()->GetCharacter(CharacterName::Grayson)->OnTouch();
}

void DecorQuestPanel::OnClickReward() { popupGiftInfo->Init(RewardsOf(Level() + 1)); }

void DecorQuestPanel::CheckCompleteCaveZone() {
    constexpr const char* dialog = "ds_hoanthanhhangdong";
    // The level is compared with the number of reward entries: with 5 entries, levels 0 to 4
    // return here and level 5 goes on to the dialog.
    if (Level() < int(ConfigWrapperQuest::GetLevelDecorRewarData().size()) || !DialogController::HasDialogTranslation(dialog)) return;
    Routines::SceneHolder().DelayInvoke([] { DialogController::Instance()->Show(dialog); });
}
