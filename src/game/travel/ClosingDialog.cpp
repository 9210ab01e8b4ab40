/*
 * Waits for the message that the island is loaded, then hands its closing dialog to the
 * DialogController if OfThisIsland finds one.
 */
#include "game/travel/ClosingDialog.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/MessageManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/story/DialogController.h"

REGISTER(ClosingDialog)

std::string ClosingDialog::OfThisIsland() {
    const auto island = ConfigWrapperMap::GetMapDataById(DataWrapperInfo::CurrentMap().id);
    // An island without data or without a final quest never counts as finished. The null check
    // must come first, because the other conditions read the data.
    const bool isFinished = island && !island->finalQuest.empty() && DataWrapperQuest::IsQuestCompleted(island->finalQuest);
    return isFinished ? island->dialogId : "";
}

void ClosingDialog::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnDoneLoadMap, this); }

void ClosingDialog::HandleMessage(const Message&) {
    const std::string dialog = OfThisIsland();
    if (!dialog.empty()) DialogController::Instance()->ShowNext(dialog);  // a dialog that was shown before only reports its end
}
