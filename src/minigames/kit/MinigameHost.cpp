#include "minigames/kit/MinigameHost.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/island/MapManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/reminders/CardAlbum.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/scenes/SceneController.h"
#include "game/shell/scenes/SideStage.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/kit/MinigameIcon.h"
#include "minigames/kit/StartAndEndUI.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"

REGISTER(MinigameHost)

namespace {
constexpr std::string_view firstTutorial = "tt1_1_2";
constexpr double secondsBeforeStart = 3;  // so long the player looks at his island first

bool DoesAnIslandStand() {
    const auto island = MapManager::Instance();
    return island && island->HasLoadMap() && SceneController::Instance().CanLoadScene() && !SideStage::IsOpen();
}

// This run's popup has not come yet; it outlasts the game.
std::string UnseenKey(const Edition& edition) { return edition.Row().eventName + "_start_unseen"; }

bool IsStillToBeIntroduced(const Edition& edition) {
    return edition.CanBePlayed() &&
           (Preferences::Has(UnseenKey(edition)) || !DataWrapperTutorialDialog::HasTutorialPlayed(edition.Row().islandTutorial));
}

bool IsAlbumStillToBeShown() {
    if (PlayerPrefController::SkipTutorial) return false;
    const auto album = Scenes::FindFirst<CardAlbum>(true);
    return album && album->IsAlbumEventActive() && !DataWrapperTutorialDialog::HasTutorialPlayed("tut_albums_easter");
}
}

void MinigameHost::OnCreated() {
    Scenes::Survive(Object());
    for (const QenMessageType type :
         {QenMessageType::OnConsumeItem, QenMessageType::OnCompleteQuest, QenMessageType::OnDoneLoadMap, QenMessageType::OnOverrideConfig})
        MessageManager::AddSubscriber(type, this);
    FirebaseServiceController::Instance()->onDeviceGameKept.Add(this, [] {
        for (const auto& edition : Editions::All()) edition->KeepOwn();
    });
}

void MinigameHost::OnFirstFrame() { StartRoutine(KeepWatch()); }

// --- The decision ---

Routine MinigameHost::KeepWatch() {
    while (true) {
        if (DataController::IsLoaded() && TimeManager::HasInit())
            for (const auto& edition : Editions::All()) {
                try {
                    Watch(*edition);
                } catch (...) {  // the others go on
                    LogException(edition->Row().eventName);
                }
            }
        co_await RealSeconds(1);
    }
}

void MinigameHost::ReadWindows() {
    readRevision = RemoteSettings::Revision();
    const auto settings = RemoteSettings::GetConfigEventSettings<ConfigEventSetting>();
    for (const auto& edition : Editions::All()) {
        const auto found = std::ranges::find(settings, edition->Row().eventName, &ConfigEventSetting::eventName);
        edition->window = found == settings.end() ? std::nullopt : std::optional(*found);
        edition->LoadCatalogues(catalogueOwner);
    }
}

void MinigameHost::Watch(Edition& edition) {
    if (readRevision != RemoteSettings::Revision() && !MinigameBoard::Current()) ReadWindows();
    edition.LookForCopy();
    const bool isOpen = MinigameBoard::IsOpen(edition);
    if (edition.MustGiveWay() && !isOpen) edition.GiveWay();
    if (edition.IsDue()) return StartEvent(edition);
    if (edition.CanBePlayed() && toIntroduce.contains(edition.Row().eventName)) return Introduce(edition);
    if (edition.GetPhase() != Edition::Phase::Over) return;
    if (!edition.Record().isComplete) edition.CompleteEvent();
    ShowEndUI(edition);
}

// --- Its beginning ---

void MinigameHost::StartEvent(Edition& edition) {
    const EditionRow& row = edition.Row();
    if (!DoesAnIslandStand() || RunningTutorial::Any() || edition.MustWaitForCopy()) return;
    if (!DataWrapperTutorialDialog::HasTutorialPlayed(firstTutorial) || (row.startsOnlyAtHome && !DataWrapperInfo::IsAtHome())) return;
    if (row.waitsForAlbum && IsAlbumStillToBeShown()) return;
    edition.Begin();
    if (const auto icon = MinigameIcon::Of(edition); icon && row.comesFirst && completedQuests.contains(edition.window->unlockQuest))
        icon->Object().MoveToFirst();
    Preferences::SetInt(UnseenKey(edition), 1);
    toIntroduce.insert(row.eventName);
    Introduce(edition);
}

// The talk, the popup, and the hand on the icon. Who was torn away before he had learnt the way is told anew on his next visit.
void MinigameHost::Introduce(Edition& edition) {
    const auto queue = QueueShowManager::Instance();
    if (!queue || !DoesAnIslandStand() || Clock::RealSeconds() - islandSince < secondsBeforeStart) return;
    const EditionRow& row = edition.Row();
    toIntroduce.erase(row.eventName);
    const auto introduce = [&row, &edition] {
        if (!edition.CanBePlayed()) return;  // it had to wait too long for its turn
        if (!DataWrapperTutorialDialog::HasTutorialPlayed(row.islandTutorial)) DataWrapperTutorialDialog::ForgetDialog(row.dialog);
        // Who is still to be shown around may be led on from under the popup, which that tutorial closes.
        const auto isOver = [&row] {
            const bool isLedOn = !row.closeAction.empty() && !DataWrapperTutorialDialog::HasTutorialPlayed(row.islandTutorial);
            return isLedOn || !StartAndEndUI::IsShowing();
        };
        if (!row.popupComesFirst) DialogController::Instance()->Show(row.dialog);
        const auto showStart = [&edition] {
            Preferences::Delete(UnseenKey(edition));
            StartAndEndUI::Instance()->ShowStart(edition);
        };
        QueueShowManager::Instance()->Show(row.startUICommand, showStart, isOver);
        if (row.popupComesFirst) DialogController::Instance()->Show(row.dialog);
        TutorialController::Instance()->Show(row.islandTutorial);
    };
    if (row.startsInTurn) queue->Show(row.startCommand, introduce, &QueueCommand::AutoTrueDelegate);
    else queue->ShowLast(row.startCommand, introduce, &QueueCommand::AutoTrueDelegate);
}

// --- Its end ---

// It comes until it has been settled: in an open game at once, on the island in its turn.
void MinigameHost::ShowEndUI(Edition& edition) {
    if (MinigameBoard::IsOpen(edition)) {
        // Who has won is led to the end by the game itself.
        const auto board = MinigameBoard::Current();
        if (edition.EndsOnTheIsland() || edition.IsWon() || StartAndEndUI::IsShowing() || !board || !board->IsAtRest()) return;
        return StartAndEndUI::Instance()->ShowEnd(edition, StartAndEndUI::SmashEventState::END);
    }
    const std::string& turn = edition.Row().endUICommand;
    const auto queue = QueueShowManager::Instance();
    if (!queue || !DoesAnIslandStand() || queue->Exists([&](const QueueCommand& command) { return command.name == turn; })) return;
    using enum StartAndEndUI::SmashEventState;
    queue->Show(
        turn, [&edition] { StartAndEndUI::Instance()->ShowEnd(edition, edition.IsWon() ? FINISH : END); },
        [] { return !StartAndEndUI::IsShowing(); });
}

// --- What it hears ---

void MinigameHost::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnDoneLoadMap) {
        islandSince = Clock::RealSeconds();
        completedQuests.clear();
        for (const auto& edition : Editions::All()) {
            edition->TryCopyAgain();
            if (IsStillToBeIntroduced(*edition)) toIntroduce.insert(edition->Row().eventName);
        }
        return ReadWindows();
    }
    if (message.type == QenMessageType::OnOverrideConfig) {
        catalogueOwner = message.Has<std::string>(0) ? message.Get<std::string>(0) : "";
        return ReadWindows();
    }
    if (message.type == QenMessageType::OnCompleteQuest) completedQuests.insert(message.Get<std::string>(0));
    for (const auto& edition : Editions::All()) {
        if (!edition->CanBePlayed()) continue;
        else if (message.type == QenMessageType::OnCompleteQuest) edition->OnQuestCompleted(message.Get<std::string>(0));
        else if (message.Get<std::string>(0) == Constants::ID::ENERGY_ID) edition->OnEnergySpent(message.Get<int>(1));
    }
}

void MinigameHost::GetDataFromCloud() {
    for (const auto& edition : Editions::All()) edition->ForgetCopy();
}

void MinigameHost::OnLogOut() { GetDataFromCloud(); }

void MinigameHost::PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) {
    for (const auto& edition : Editions::All()) {
        const EditionRow& row = edition->Row();
        const auto icon = MinigameIcon::Of(*edition);
        if (action == row.closeAction && StartAndEndUI::IsShowing()) StartAndEndUI::Instance()->OnClickClose();
        if (action == row.assignIconAction && icon) {
            icon->Get<HudIcon>()->BringIntoView();
            pointAt(icon->Object());
        }
        if (action == row.clickIconAction && icon) icon->OnClick();
    }
}
