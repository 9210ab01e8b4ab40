#include "game/shell/start/SaveNotice.h"

#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/shell/popups/Notify.h"

REGISTER(SaveNotice)

void SaveNotice::OnCreated() {
    DataController::OnSaveDamaged->Add(this, &SaveNotice::OnSaveDamaged);
    DataController::OnSaveFailed->Add(this, &SaveNotice::OnSaveFailed);
    MessageManager::AddSubscriber(QenMessageType::OnDoneLoadMap, this);
}

void SaveNotice::HandleMessage(const Message&) {
    if (const std::string key = std::exchange(waiting, {}); !key.empty()) Notify::Instance()->Show(GameUtils::GetTranslateText(key), 6);
}

void SaveNotice::OnSaveDamaged(const std::string&, bool isReplaced) { waiting = isReplaced ? "save_earlier" : "save_lost"; }
void SaveNotice::OnSaveFailed() { Notify::Instance()->Show(GameUtils::GetTranslateText("save_failed"), 6); }
