#include "game/shell/start/SaveNotice.h"

#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/SceneController.h"

REGISTER(SaveNotice)

namespace {
constexpr float noticeSeconds = 6;

bool CanBeRead() {
    return UIHolder::HasInstance() && SceneController::Instance().CanLoadScene() && !Scenes::Find(Constants::SceneName::LOADING);
}
}

void SaveNotice::OnCreated() {
    DataController::OnSaveDamaged->Add(this, &SaveNotice::OnSaveDamaged);
    DataController::OnSaveFailed->Add(this, &SaveNotice::OnSaveFailed);
}

// If several files are damaged, only the result for the last one is shown.
void SaveNotice::OnSaveDamaged(const std::string&, bool isReplaced) {
    std::erase(waiting, isReplaced ? "save_lost" : "save_earlier");
    QueueNotice(isReplaced ? "save_earlier" : "save_lost");
}

void SaveNotice::OnSaveFailed() { QueueNotice("save_failed"); }

void SaveNotice::QueueNotice(const std::string& key) {
    if (!Contains(waiting, key)) waiting.push_back(key);
    if (!showing) showing = StartRoutine(ShowNotices());
}

Routine SaveNotice::ShowNotices() {
    while (!waiting.empty()) {
        co_await Until(CanBeRead);
        Notify::Instance()->Show(GameUtils::GetTranslateText(waiting.front()), noticeSeconds);
        waiting.erase(waiting.begin());
        co_await Seconds(noticeSeconds + 1);
    }
}
