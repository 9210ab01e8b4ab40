#include "game/treasures/sickle/SickleController.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/player/Hint.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/TutorialController.h"

REGISTER(SickleController)

void SickleController::OnCreated() {
    Register(this);
    unlockQuest = RemoteSettings::GetSickleUnlockQuest();
    if (DataWrapperQuest::IsQuestCompleted(unlockQuest)) return;
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    Object().SetActive(false);
}

void SickleController::HandleMessage(const Message&) {
    if (!DataWrapperQuest::IsQuestCompleted(unlockQuest)) return;
    MessageManager::RemoveSubscriber(QenMessageType::OnCompleteQuest, this);
    Routines::SceneHolder().DelayInvoke(IfAlive(this, [this] { Object().SetActive(true); }), 0.05);
}

void SickleController::OnEnabled() {
    if (!*GameUtils::isTester && !RemoteSettings::ShouldShowSaw()) return Object().SetActive(false);
    PutAway();
    DelayInvoke([] { TutorialController::Instance()->Show(std::string(Constants::SpecialID::TUTORIAL_SICKLE)); });
}

void SickleController::OnClickSickle() {
    if (!isActive) return TakeOut();
    DataWrapperTutorialDialog::CompletePassiveTutorial(Hint::sickle);
    DataController::SaveData(false);
    PutAway();
}

void SickleController::TakeOut() {
    if (!sickleIcon) sickleIcon = Instantiate(iconTemplate, &UIHolder::Instance()->ItemPropCanvasMain())->Get<SickleIcon>();
    isActive = true;
    highlight->SetActive(true);
    sickleIcon->Init(Object(), [this] { PutAway(); });
}

void SickleController::PutAway() {
    isActive = false;
    if (highlight) highlight->SetActive(false);
    if (sickleIcon) sickleIcon->Object().SetActive(false);
}
