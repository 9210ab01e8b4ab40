#include "game/events/album/CardCollectionController.h"

#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/MessageManager.h"
#include "game/events/album/CardConfigController.h"
#include "game/events/album/CardEventStartEndUI.h"
#include "game/events/album/CardRewardUI.h"
#include "game/events/album/CardThemeUI.h"
#include "game/events/album/FinishAllSet.h"
#include "game/events/album/FinishSetUI.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"

REGISTER(CardCollectionController)

namespace {
constexpr const char *TUTORIAL_ALBUMS = "tut_albums_easter", *newsOfAlbum = "card_album";
constexpr std::string_view questTag = "card_collection";

CountObject PacksOf(const QuestData& quest) {
    return CardConfigController::Instance().GetPacksOfQuest(quest.exp, ConfigWrapperQuest::IsAutoQuest(quest.id));
}

Handle<Popup> ShowEnd(const EndedEvent&) {
    CardEventStartEndUI::Instance()->Show(false);
    return CardEventStartEndUI::Instance();
}
const ResultPopup ofAlbums("album", {.task = [](const EndedEvent&) { return std::string("spawn_albums_end_ui"); }, .open = &ShowEnd});

bool IsIntroductionUnseen() { return NewsQueue::IsIntroductionUnseen(newsOfAlbum, TUTORIAL_ALBUMS); }

void OverrideConfig(std::optional<std::string> prefix) {
    MessageManager::SendMessage(prefix ? Message{QenMessageType::OnOverrideConfig, *prefix} : Message{QenMessageType::OnOverrideConfig});
}
}

// --- Start and end of the album ---

void CardCollectionController::Begin() {
    Listen({QenMessageType::OnCompleteQuest});
    TimeManager::SubscribeNewDayEvent(this, &CardConfigController::ReadAnew);
    NewsQueue::onCollectNews->Add(this, &CardCollectionController::AddNews);
    // Early versions called the first album "easter".
    auto& completed = CardCollection::Data().eventsCompleted;
    if (const auto old = std::ranges::find(completed, "easter"); old != completed.end()) *old = CardConfigController::DEFAULT_ALBUM_EVENT;
}

void CardCollectionController::Refresh() {
    switch (CardAlbumRun::GetState()) {
        case CardAlbumRun::State::Running: return ActivateAlbum();
        case CardAlbumRun::State::Over: return FinishEvent();
        case CardAlbumRun::State::None:
            if (DataWrapperInfo::IsAtHome() && CardAlbumRun::ShouldSpawnEvent()) return StartEvent(false);
            [[fallthrough]];
        case CardAlbumRun::State::Asleep: Object().SetActive(false);
    }
}

void CardCollectionController::StartEvent(bool isPlayersDoing) {
    if (CardAlbumRun::Begin()) NewsQueue::EventStarted(newsOfAlbum, isPlayersDoing);
    else NewsQueue::EventResumed(newsOfAlbum);
    ActivateAlbum();
}

void CardCollectionController::AddNews(std::vector<News>& news) const {
    if (!IsIntroductionUnseen() || !Object().IsActiveSelf()) return;  // the icon is hidden if no album is running
    // The player's first album is shown before all other events that start.
    const bool isFirst = !DataWrapperTutorialDialog::HasTutorialPlayed(TUTORIAL_ALBUMS);
    const auto open = []() -> Handle<Popup> {
        CardEventStartEndUI::Instance()->Show(true);
        return CardEventStartEndUI::Instance();
    };
    news.push_back({.id = newsOfAlbum,
                    .until = isFirst ? 0 : TimeManager::UnixTimeNow() + CardAlbumRun::GetTimeRemain(),
                    .dialog = CardConfigController::Instance().GetDialogByEventName(CardAlbumRun::EventAlbumName()),
                    .task = "spawn_albums_start_ui",
                    .open = open,
                    .tutorialId = TUTORIAL_ALBUMS,
                    .isTargetOpen = &CardThemeUI::IsShowing,
                    .enter = [] { CardThemeUI::Instance()->Show(); }});
}

// Shows the icon. On the first call after an island has loaded, also adds the album's tags to the quests and activates its configurations.
void CardCollectionController::ActivateAlbum() {
    Object().SetActive(true);
    if (std::exchange(isActivated, true)) return;
    const auto& album = CardConfigController::Instance();
    Icon().CountDownTo(TimeManager::UnixTimeNow() + CardAlbumRun::GetTimeRemain(), album.GetEndTime() - album.GetStartTime());
    QuestElement::eventRewardsData->Add(std::string(questTag), EventReward(PacksOf));
    CheckNotiActive();
    CheckUnPack();
    Routines::DelayInvoke(
        [] {
            if (CardCollection::IsActive()) OverrideConfig("Card/");
        },
        1);
}

// Also claims the rewards that are due, whether the player has seen the complete themes or not.
void CardCollectionController::FinishEvent() {
    if (!CardCollection::IsActive()) return;
    EndedEvent ended{.kind = "album", .event = newsOfAlbum, .nameKey = "album_title"};
    const auto add = [&](const RewardBatch& prize) {
        if (!prize) return;
        std::ranges::copy(prize->items, std::back_inserter(ended.prizes));
        ended.pending.push_back(prize);
    };
    for (const int theme : CardCollection::GetFullThemes()) add(CardCollection::CompleteTheme(theme));
    add(CardCollection::ClaimFinalReward());
    ended.isWon = CardCollection::Data().isFinalRewardClaimed;
    NewsQueue::EventEnded(ended, TUTORIAL_ALBUMS, ended.isWon || CardThemeUI::IsShowing());
    CardAlbumRun::End();
    isActivated = false;
    QuestElement::eventRewardsData->Remove(questTag);
    OverrideConfig({});
    Object().SetActive(false);
}

void CardCollectionController::HandleMessage(const Message& message) {
    const auto* album = CardConfigController::Instance().GetCurrentAlbumConfig();
    if (!album) return;  // there is no current album
    const auto quest = message.Get<std::string>(0);
    if (quest == album->unlockQuest && CardAlbumRun::ShouldSpawnEvent()) StartEvent(true);
    else if (DataWrapperQuest::IsQuestCompleted(album->unlockQuest)) GivePacksOf(quest);
}

void CardCollectionController::GivePacksOf(const std::string& quest) {
    const auto data = ConfigWrapperQuest::GetQuestData(quest);
    if (!data) return;
    const CountObject packs = PacksOf(*data);
    if (!packs) return;
    DataWrapperItem::AddItem(packs.id, packs.count);
    DataController::SaveData(false);
    CheckNotiActive();
    const auto panel = QuestPanel::Instance();
    if (const auto row = panel ? panel->GetQuestElement(quest) : Handle<QuestElement>(); row && IsActive())
        ItemProp::SpawnTo(Object(), packs, ItemProp::OnScreen(row->Object()));
    CheckUnPack();
}

// --- Packs and full themes ---

void CardCollectionController::CheckUnPack() {
    if (!IsActive()) return;
    StopRoutine(unpacking);
    unpacking = StartRoutine(UnPackWhenFree());
}

Routine CardCollectionController::UnPackWhenFree() {
    co_await RealSeconds(0.1);
    while (IsIntroductionUnseen() || UIHolder::Instance()->GetPopupActive() > 0 || !ItemProp::ActiveItemProps().empty())
        co_await RealSeconds(1);
    UnPack();
}

void CardCollectionController::UnPack() {
    if (!IsActive()) return;
    if (IsIntroductionUnseen()) return CheckUnPack();
    const auto queue = QueueShowManager::Instance();
    const auto isWaiting = [&](std::string_view name) {
        return queue->Exists([&](const QueueCommand& command) { return command.name == name; });
    };
    if (!CardCollection::HasPacks()) return ClaimCompleteThemes();
    if (!isWaiting("card_reward_ui"))
        queue->ShowLast(
            "card_reward_ui", [] { CardRewardUI::Instance()->UnPack(CardCollection::OpenPacks()); },
            [] { return !CardRewardUI::IsShowing(); });
}

// Claims the rewards of all complete themes at once, and then shows the popups one after the other.
void CardCollectionController::ClaimCompleteThemes() {
    const auto queue = QueueShowManager::Instance();
    for (const int theme : CardCollection::GetFullThemes()) {
        const RewardBatch reward = CardCollection::CompleteTheme(theme);
        queue->Show("finish_theme_album", [theme, reward] { FinishSetUI::Show(theme, reward); }, [] { return !FinishSetUI::IsShowing(); });
    }
    if (const RewardBatch reward = CardCollection::ClaimFinalReward())
        queue->Show(
            "finish_final_reward_album", [reward] { FinishAllSet::Instance()->Show(reward); }, [] { return !FinishAllSet::IsShowing(); });
}

// --- The icon ---

void CardCollectionController::CheckNotiActive() { Icon().ShowBadge(CardCollection::HasNewCard() || CardCollection::HasPacks() ? 1 : 0); }

void CardCollectionController::OnClickIcon() {
    if (NewsQueue::ShowUnseenIntroduction(newsOfAlbum)) return;
    const auto open = [] { CardThemeUI::Instance()->Show(); };
    if (IsIntroductionUnseen() || !CardCollection::HasPacks()) return open();
    UnPack();
    QueueShowManager::Instance()->ShowLast("open_album", open, &QueueCommand::AutoTrueDelegate);
}

void CardCollectionController::PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) {
    // NewsQueue has usually closed the start popup before its tutorial begins, so there is often nothing to close.
    if (action == "ClosePopupStartAlbum" && CardEventStartEndUI::IsShowing()) CardEventStartEndUI::Instance()->OnClickClose();
    if (action == "AssignFinalRewardAlbums") pointAt(CardThemeUI::Instance()->FocusTutorial());
}
