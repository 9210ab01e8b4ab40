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
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "runtime/base/Clock.h"

REGISTER(CardCollectionController)

namespace {
constexpr const char* TUTORIAL_ALBUMS = "tut_albums_easter";
constexpr std::string_view questTag = "card_collection";
constexpr double secondsBeforeEnd = 3;  // the island has just been reached

// What quests bring, on their rows.
EventReward TagOfQuests() {
    EventReward::Bands bands;
    for (const CardPackQuestRate& rate : CardConfigController::Instance().GetQuestRates())
        bands.push_back({{rate.minExp, rate.maxExp - rate.minExp + 1}, {CardConfigController::PackItem(rate.packId), rate.rateByExp, 1}});
    return EventReward(std::move(bands));
}

void OverrideConfig(std::optional<std::string> prefix) {
    MessageManager::SendMessage(prefix ? Message{QenMessageType::OnOverrideConfig, *prefix} : Message{QenMessageType::OnOverrideConfig});
}
}

// --- The album comes and goes ---

void CardCollectionController::Begin() {
    begunAt = Clock::RealSeconds();
    Listen({QenMessageType::OnCompleteQuest});
    // Early versions called the first album "easter".
    auto& completed = CardCollection::Data().eventsCompleted;
    if (const auto old = std::ranges::find(completed, "easter"); old != completed.end()) *old = CardConfigController::DEFAULT_ALBUM_EVENT;
}

void CardCollectionController::Refresh() {
    switch (CardAlbumRun::Look()) {
        case CardAlbumRun::State::Running:
            if (!isArmed) TutorialController::Instance()->Show(TUTORIAL_ALBUMS);  // to who was interrupted
            return Arm();
        case CardAlbumRun::State::Over:
            if (Clock::RealSeconds() - begunAt >= secondsBeforeEnd) FinishEvent();
            return;
        case CardAlbumRun::State::None:
            if (DataWrapperInfo::IsAtHome() && CardAlbumRun::ShouldSpawnEvent()) return StartEvent(1);
            [[fallthrough]];
        case CardAlbumRun::State::Asleep: Object().SetActive(false);
    }
}

void CardCollectionController::StartEvent(double delay) {
    CardAlbumRun::Begin();
    Arm();
    const std::string dialog = CardConfigController::Instance().GetDialogByEventName(CardAlbumRun::EventAlbumName());
    ::DelayInvoke(
        [dialog] {
            const auto queue = QueueShowManager::Instance();
            const auto dialogs = DialogController::Instance();
            if (!queue || !dialogs || !CardCollection::IsActive()) return;  // some minigames take the island's place
            if (!dialog.empty()) dialogs->Show(dialog);
            // The tutorial begins over the popup and closes it; without one the popup keeps its turn.
            const bool hasTutorial = !DataWrapperTutorialDialog::HasTutorialPlayed(TUTORIAL_ALBUMS);
            queue->Show(
                "spawn_albums_start_ui", [] { CardEventStartEndUI::Instance()->Show(true); },
                [hasTutorial] { return hasTutorial || !CardEventStartEndUI::IsShowing(); });
            TutorialController::Instance()->Show(TUTORIAL_ALBUMS);
            queue->Show("wait_close_album", [] {}, [] { return !CardThemeUI::IsShowing(); });
        },
        delay);
}

// Once on every island, for as long as the album runs.
void CardCollectionController::Arm() {
    Object().SetActive(true);
    if (std::exchange(isArmed, true)) return;
    Icon().CountDownTo(TimeManager::UnixTimeNow() + CardAlbumRun::GetTimeRemain());
    if (!CardConfigController::Instance().GetQuestRates().empty())
        QuestElement::eventRewardsData->Add(std::string(questTag), TagOfQuests());
    CheckNotiActive();
    CheckUnPack();
    ::DelayInvoke(
        [] {
            if (CardCollection::IsActive()) OverrideConfig("Card/");
        },
        1);
}

void CardCollectionController::FinishEvent() {
    if (!CardCollection::IsActive()) return;
    CardAlbumRun::End();
    isArmed = false;
    QuestElement::eventRewardsData->Remove(questTag);
    OverrideConfig({});
    QueueShowManager::Instance()->Show(
        "spawn_albums_end_ui", [] { CardEventStartEndUI::Instance()->Show(false); }, [] { return !CardEventStartEndUI::IsShowing(); });
    Object().SetActive(false);
}

void CardCollectionController::HandleMessage(const Message& message) {
    const auto* album = CardConfigController::Instance().GetCurrentAlbumConfig();
    if (!album) return;  // over, perhaps since the game began
    const auto quest = message.Get<std::string>(0);
    if (quest == album->unlockQuest && CardAlbumRun::ShouldSpawnEvent()) StartEvent(0);
    else if (DataWrapperQuest::IsQuestCompleted(album->unlockQuest)) GivePacksOf(quest);
}

void CardCollectionController::GivePacksOf(const std::string& quest) {
    const auto data = ConfigWrapperQuest::GetQuestData(quest);
    if (!data) return;
    const CountObject packs = CardConfigController::Instance().GetPacksOfQuest(data->exp, ConfigWrapperQuest::IsAutoQuest(quest));
    if (!packs) return;
    DataWrapperItem::AddItem(packs.id, packs.count);
    DataController::SaveData(false);
    const auto panel = QuestPanel::Instance();
    if (const auto row = panel ? panel->GetQuestElement(quest) : Handle<QuestElement>(); row && IsActive())
        ItemProp::SpawnTo(Object(), packs, ItemProp::OnScreen(row->Object()));
}

// --- Packs and full themes ---

void CardCollectionController::CheckUnPack() { StartRoutine(UnPackWhenFree()); }

Routine CardCollectionController::UnPackWhenFree() {
    co_await RealSeconds(0.1);
    while (UIHolder::Instance()->GetPopupActive() > 0) co_await RealSeconds(1);
    UnPack();
}

void CardCollectionController::UnPack() {
    if (!IsActive()) return;
    const auto queue = QueueShowManager::Instance();
    const auto isWaiting = [&](std::string_view name) {
        return queue->Exists([&](const QueueCommand& command) { return command.name == name; });
    };
    if (!CardCollection::HasPacks()) return CelebrateThemes();
    if (!isWaiting("card_reward_ui"))
        queue->Show(
            "card_reward_ui", [] { CardRewardUI::Instance()->UnPack(CardCollection::OpenPacks()); },
            [] { return !CardRewardUI::IsShowing(); });
}

// What is full is marked and owed at once; the popups come one after the other.
void CardCollectionController::CelebrateThemes() {
    const auto queue = QueueShowManager::Instance();
    for (const int theme : CardCollection::GetFullThemes()) {
        const RewardBatch reward = CardCollection::CompleteTheme(theme);
        queue->Show("finish_theme_album", [theme, reward] { FinishSetUI::Show(theme, reward); }, [] { return !FinishSetUI::IsShowing(); });
    }
    if (const RewardBatch reward = CardCollection::ClaimFinalReward())
        queue->Show(
            "finish_final_reward_album", [reward] { FinishAllSet::Instance()->Show(reward); }, [] { return !FinishAllSet::IsShowing(); });
}

std::vector<CardDealer::Card> CardCollectionController::GenerateCardsFromPack(int pack) {
    std::vector<Card> drawn;
    for (const CardConfig& card : CardConfigController::Instance().GenerateCardsFromPack(pack)) drawn.push_back({card.id, card.tier});
    return drawn;
}

// --- The icon ---

void CardCollectionController::CheckNotiActive() { Icon().ShowBadge(CardCollection::HasNewCard() ? 1 : 0); }

void CardCollectionController::OnClickIcon() { CardThemeUI::Instance()->Show(); }

void CardCollectionController::PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) {
    if (action == "ClosePopupStartAlbum" && CardEventStartEndUI::IsShowing()) CardEventStartEndUI::Instance()->OnClickClose();
    if (action == "AssignFinalRewardAlbums") pointAt(CardThemeUI::Instance()->FocusTutorial());
}
