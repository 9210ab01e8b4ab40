#include "debug/bot/AutoPlayTut.h"

#include "debug/bot/AutoPlayController.h"
#include "debug/bot/AutoPlaySteps.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/crafting/cards/DragCard.h"
#include "game/crafting/dining/EatingUI.h"
#include "game/crafting/popup/CraftingUI.h"
#include "game/hud/levelup/LevelupUI.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/Popup.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "game/story/TutorialStep.h"
#include "runtime/ui/Button.h"

REGISTER(AutoPlayTut)

void AutoPlayTut::Activate() {
    TakeOver();
    StartTicking();
}

// This state is not a task, so the next quest is chosen as soon as the screen is free.
void AutoPlayTut::OnEnabled() {
    Activate();
    AutoPlayController::CurrentState() = AutoPlayController::idle;
}

void AutoPlayTut::Tick() {
    constexpr int lastLevelOfLessons = 2;
    if (LevelupUI::IsShowing()) return LevelupUI::Instance()->OnClickClose();
    if (DialogController::Instance()->Popup().IsActive()) return ReadOn();
    if (!RunningTutorial::Any() && DataWrapperInfo::Level() > lastLevelOfLessons) return Machine().BecomeIdle();
    if (!ClickOnward() && TutorialController::Instance()->Tutorials().GetInChildren<DelayEventTutorialElement>()) TapCardOfLesson();
}

void AutoPlayTut::ReadOn() {
    try {
        DialogController::Instance()->ShowNextDialog();
    } catch (const std::exception&) {
        // An invalid line is not the bot's error. It continues at the next tick.
    }
}

bool AutoPlayTut::ClickOnward() {
    for (const Handle<Button>& button : TutorialController::Instance()->Tutorials().GetAllInChildren<Button>())
        for (const SceneEvent::Binding& listener : button->onClick.Bindings())
            if (listener.operation.find("OnClickChangeState") != std::string::npos) {
                button->onClick();
                return true;
            }
    return false;
}

void AutoPlayTut::TapCardOfLesson() {
    for (const auto& quest : DataWrapperQuest::GetAllActiveQuests()) {
        const auto data = ConfigWrapperQuest::GetQuestData(quest->id);
        if (data->tutorialId.empty()) continue;

        Handle<DragCard> card;
        if (data->type == int(AchievementType::StartCrafting)) card = AutoPlaySteps::CardIn<CraftingUI>(data->requirement.id);
        if (data->type == int(AchievementType::ConsumeItem)) card = AutoPlaySteps::CardIn<EatingUI>(data->requirement.id);
        if (card && quest->progress < data->requirement.count) card->OnClick();
        return;
    }
}
