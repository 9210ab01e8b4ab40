#include "game/save/player/DataWrapperTutorialDialog.h"

#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/core/OnlineServices.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"

bool DataWrapperTutorialDialog::HasTutorialPlayed(std::string_view id) {
    return id.empty() || Contains(DataController::Data().tutorials, id);
}

void DataWrapperTutorialDialog::CompleteTutorial(std::string_view id) {
    if (!HasTutorialPlayed(id)) {
        DataController::Data().tutorials.emplace_back(id);
        const std::int64_t index = PlayerPrefController::TutorialCountIndex;
        Service<OnlineServices>::Get().LogTutorialComplete(int(index));
        PlayerPrefController::TutorialCountIndex = index + 1;
    }
    DataController::Data().isPlayingTutorial = false;
}

bool DataWrapperTutorialDialog::HasDialogPlayed(std::string_view id) { return id.empty() || Contains(GetAllDialogs(), id); }

void DataWrapperTutorialDialog::CompleteDialog(std::string_view id) {
    if (!id.empty()) DataController::Data().dialogs.emplace_back(id);
}

void DataWrapperTutorialDialog::ForgetDialog(std::string_view id) { std::erase(DataController::Data().dialogs, id); }

const std::vector<std::string>& DataWrapperTutorialDialog::GetAllDialogs() { return DataController::Data().dialogs; }

bool DataWrapperTutorialDialog::IsPassiveTutorialCompleted(int id) { return Contains(DataController::Data().passiveTutorialCompleted, id); }

void DataWrapperTutorialDialog::CompletePassiveTutorial(int id) {
    if (IsPassiveTutorialCompleted(id)) return;
    DataController::Data().passiveTutorialCompleted.push_back(id);
    MessageManager::SendMessage({QenMessageType::OnCompletePassiveTutorial, id});
}
