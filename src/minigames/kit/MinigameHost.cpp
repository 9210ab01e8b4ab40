#include "minigames/kit/MinigameHost.h"

#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/island/MapManager.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/CardAlbum.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/scenes/OverlayScene.h"
#include "game/shell/scenes/SceneController.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/MinigameBoard.h"
#include "minigames/kit/MinigameIcon.h"
#include "minigames/kit/StartAndEndUI.h"
#include "runtime/base/Log.h"

REGISTER(MinigameHost)

namespace {
bool IsIslandReady() {
    const auto island = MapManager::Instance();
    return island && island->HasLoadMap() && SceneController::Instance().CanLoadScene() && !OverlayScene::IsOpen();
}

bool IsAlbumStillToBeShown() {
    if (PlayerPrefController::SkipTutorial) return false;
    const auto album = Scenes::FindFirst<CardAlbum>(true);
    return album && album->HasPagesToFill() && !DataWrapperTutorialDialog::HasTutorialPlayed("tut_albums_easter");
}
}

void MinigameHost::OnCreated() {
    Scenes::MakePersistent(Object());
    for (const QenMessageType type :
         {QenMessageType::OnConsumeItem, QenMessageType::OnCompleteQuest, QenMessageType::OnDoneLoadMap, QenMessageType::OnOverrideConfig})
        MessageManager::AddSubscriber(type, this);
    NewsQueue::onCollectNews->Add(this, &MinigameHost::AddNews);
    FirebaseServiceController::Instance()->onDeviceGameKept.Add(this, [] {
        for (const auto& edition : Editions::All()) edition->PreferLocalRecord();
    });
}

void MinigameHost::OnFirstFrame() { StartRoutine(KeepWatch()); }

// --- The check ---

Routine MinigameHost::KeepWatch() {
    while (true) {
        if (DataController::IsLoaded() && TimeManager::HasInit())
            for (const auto& edition : Editions::All())  // an error in one edition does not stop the others
                TryOrLog(edition->Row().eventName, [&] { Watch(*edition); });
        co_await RealSeconds(1);
    }
}

void MinigameHost::ReadCalendar() {
    readRevision = RemoteSettings::Revision();
    const auto settings = RemoteSettings::GetConfigEventSettings<ConfigEventSetting>();
    for (const auto& edition : Editions::All()) {
        const auto found = std::ranges::find(settings, edition->Row().eventName, &ConfigEventSetting::eventName);
        edition->window = found == settings.end() ? std::nullopt : std::optional(*found);
        edition->LoadCatalogues(catalogueOwner);
    }
}

void MinigameHost::Watch(Edition& edition) {
    if (readRevision != RemoteSettings::Revision() && !MinigameBoard::Current()) ReadCalendar();
    edition.CheckCloudCopy();
    const bool isOpen = MinigameBoard::IsOpen(edition);
    if (edition.IsRecordOutdated() && !isOpen) edition.StartNewRecord();
    if (!isOpen) edition.ResumeEarlierRun();
    if (edition.IsDue()) return StartEvent(edition);
    if (edition.GetPhase() != Edition::Phase::Over) return;
    if (!edition.Record().isComplete) edition.CompleteEvent();
    if (isOpen) ShowEndOnBoard(edition);
    else edition.OnEndEvent();
}

// --- Start ---

void MinigameHost::StartEvent(Edition& edition) {
    const EditionRow& row = edition.Row();
    if (!IsIslandReady() || RunningTutorial::Any() || edition.IsCheckingCloudCopy()) return;
    const bool isPlayersDoing = NewsQueue::HasJustFinished(edition.window->unlockQuest);
    if (!DataWrapperTutorialDialog::HasTutorialPlayed(Constants::SpecialID::TUTORIAL_FIRST_PLAY) ||
        (edition.StartsOnlyAtHome() && !DataWrapperInfo::IsAtHome() && !isPlayersDoing))
        return;
    if (row.waitsForAlbum && IsAlbumStillToBeShown()) return;
    edition.Begin();
    if (const auto icon = MinigameIcon::Of(edition); icon && row.comesFirst && isPlayersDoing) icon->Object().MoveToFirst();
    NewsQueue::EventStarted(row.eventName, isPlayersDoing);
}

// The introduction of a run: dialog, start popup, and a tutorial that points at the icon.
void MinigameHost::AddNews(std::vector<News>& news) {
    for (const auto& edition : Editions::All()) {
        const EditionRow& row = edition->Row();
        // The island may have loaded since the last check. An event that starts now is shown before a sale is offered.
        if (edition->IsDue()) TryOrLog(row.eventName, [&] { Watch(*edition); });
        if (!edition->CanBePlayed() || !NewsQueue::IsIntroductionUnseen(row.eventName, row.islandTutorial) || !MinigameIcon::Of(*edition))
            continue;
        const auto open = [&edition]() -> Handle<Popup> {
            StartAndEndUI::Instance()->ShowStart(*edition);
            return StartAndEndUI::Instance();
        };
        news.push_back({.id = row.eventName,
                        .until = edition->Record().endTime,
                        .dialog = row.dialog,
                        .task = row.startUICommand,
                        .open = open,
                        .popupComesFirst = row.popupComesFirst,
                        .tutorialId = row.islandTutorial,
                        .isTargetOpen = [&edition] { return MinigameBoard::IsOpen(*edition); },
                        .enter = [&edition] { MinigameBoard::Open(*edition); }});
    }
}

// --- End ---

// Shows the end on an open board; closing the popup settles the run. After a victory, the board shows the end itself.
void MinigameHost::ShowEndOnBoard(Edition& edition) {
    const auto board = MinigameBoard::Current();
    if (edition.EndsOnTheIsland() || edition.IsWon() || StartAndEndUI::IsShowing() || !board || !board->IsAtRest()) return;
    StartAndEndUI::Instance()->ShowEnd(edition, StartAndEndUI::SmashEventState::END);
}

// --- Messages ---

void MinigameHost::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnDoneLoadMap) {
        for (const auto& edition : Editions::All()) edition->RetryCloudCopy();
        return ReadCalendar();
    }
    if (message.type == QenMessageType::OnOverrideConfig) {
        catalogueOwner = message.Has<std::string>(0) ? message.Get<std::string>(0) : "";
        return ReadCalendar();
    }
    for (const auto& edition : Editions::All()) {
        if (!edition->CanBePlayed()) continue;
        else if (message.type == QenMessageType::OnCompleteQuest) edition->OnQuestCompleted(message.Get<std::string>(0));
        else if (message.Get<std::string>(0) == Constants::ID::ENERGY_ID) edition->OnEnergySpent(message.Get<int>(1));
    }
}

void MinigameHost::GetDataFromCloud() {
    for (const auto& edition : Editions::All()) edition->ResetCloudCheck();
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
