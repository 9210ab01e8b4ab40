#include "game/story/NewsQueue.h"

#include "game/ads/AdsController.h"
#include "game/ads/breaks/AdsFullUI.h"
#include "game/core/MessageManager.h"
#include "game/island/MapManager.h"
#include "game/rewards/QueuePopup.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperNews.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/scenes/OverlayScene.h"
#include "game/shell/scenes/SceneController.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/Pointer.h"

REGISTER(NewsQueue)

namespace {
constexpr double secondsBetweenNews = 180;
constexpr double secondsBetweenChecks = 0.5;
constexpr double secondsWithoutTouch = 2;    // since the last touch, so that no popup opens under the finger
constexpr double longestOpeningSeconds = 1;  // how long the place to which a tutorial leads may take to open

PerRun<std::set<std::string, std::less<>>> urgent;  // events that the player has just opened or won; shown without a pause

std::map<std::string, ResultPopup::Options, std::less<>>& ResultPopups() {
    static std::map<std::string, ResultPopup::Options, std::less<>> panels;
    return panels;
}
const ResultPopup::Options& PanelOf(const EndedEvent& event) { return ResultPopups().at(event.kind); }

// The save may come from another version of the game.
bool IsKnown(const Record<EndedEvent>& event) { return ResultPopups().contains(event->kind) && !PanelOf(*event).task(*event).empty(); }

// For events whose result is not shown: they only appear in the list of prizes.
const ResultPopup onlyPrizesPopup(ResultPopup::onlyPrizes,
                                  {.task = [](const EndedEvent&) { return std::string(ResultPopup::onlyPrizes); }});
}

ResultPopup::ResultPopup(std::string_view kind, Options options) { ResultPopups().emplace(kind, options); }

// --- Collecting news ---

void NewsQueue::EventStarted(const std::string& event, bool isPlayersDoing) {
    DataWrapperNews::NoteBeginning(event);
    if (isPlayersDoing) urgent->insert(event);
}

bool NewsQueue::HasJustFinished(std::string_view quest) { return HasInstance() && Instance()->finishedQuests.contains(quest); }

bool NewsQueue::IsIntroductionUnseen(std::string_view event, std::string_view tutorialId) {
    return DataWrapperNews::HasUnseenBeginning(event) || !DataWrapperTutorialDialog::HasTutorialPlayed(tutorialId);
}

void NewsQueue::EventEnded(EndedEvent event, std::string_view tutorialId, bool isPlayersDoing) {
    const bool isBeingShown = HasInstance() && Instance()->currentNews == event.event;
    const bool hasPlayed = isPlayersDoing || event.isWon;
    if (IsIntroductionUnseen(event.event, hasPlayed ? "" : tutorialId) && !isBeingShown) event.kind = ResultPopup::onlyPrizes;
    DataWrapperNews::ForgetBeginning(event.event);
    if (event.prizes.empty() && (event.isSeen || event.kind == ResultPopup::onlyPrizes)) return;
    if (isPlayersDoing) urgent->insert(event.event);
    DataWrapperNews::NoteEnd(std::make_shared<EndedEvent>(std::move(event)));
}

void NewsQueue::EventResumed(std::string_view event) {
    DataWrapperNews::ForgetBeginning(event);
    RecordList<EndedEvent> ends = DataWrapperNews::GetEnded();
    std::erase_if(ends, [&](const auto& ended) { return ended->event != event; });
    for (const auto& ended : ends) {
        ended->kind = ResultPopup::onlyPrizes;
        ended->lost.clear();
    }
    std::erase_if(ends, [](const auto& ended) { return !ended->prizes.empty(); });
    DataWrapperNews::ForgetEnds(ends);
}

bool NewsQueue::ShowUnseenIntroduction(std::string_view event) {
    if (!HasInstance() || Instance()->currentNews == event || RunningTutorial::Any()) return false;
    const auto news = Find(event);
    if (news) Instance()->ShowNews(*news, true);
    return news.has_value();
}

void NewsQueue::Offer(News offer) {
    if (HasInstance() && !Find(offer.id)) Instance()->offers.push_back(std::move(offer));
}

bool NewsQueue::WithdrawOffer(std::string_view offer) {
    return HasInstance() && std::erase_if(Instance()->offers, [&](const News& news) { return news.id == offer; }) > 0;
}

// Does not contain news that is no longer valid or was already shown.
std::vector<News> NewsQueue::AllNews() {
    std::vector<News> all = Instance()->offers;
    onCollectNews->Invoke(all);
    return all;
}

std::optional<News> NewsQueue::Find(std::string_view id) {
    for (News& news : AllNews())
        if (news.id == id) return std::move(news);
    return {};
}

// --- Choosing the moment ---

void NewsQueue::BeginPause() {
    if (*pauseSeconds <= 0) *pauseSeconds = secondsBetweenNews;
}

void NewsQueue::OnCreated() {
    Register(this);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
    TimeManager::Instance().onLongAbsence.Add(this, [] { *pauseSeconds = 0; });  // coming back after a long absence counts as a new start
}

Routine NewsQueue::Watch() {
    bool wasFree = false;
    while (true) {
        co_await RealSeconds(secondsBetweenChecks);
        if (currentNews.empty() && !OverlayScene::IsOpen()) *pauseSeconds = std::max(*pauseSeconds - secondsBetweenChecks, 0.0);
        if (OverlayScene::IsOpen() && !RunningTutorial::Any()) MarkSeenOnArrival();
        const bool isFree = IsPlayerFree();
        if (isFree) {
            currentNews.clear();
            activeWhileShowing->SetActive(false);
        }
        if (std::exchange(wasFree, isFree) && isFree && Pointer::SecondsSinceTouch() > secondsWithoutTouch) wasFree = !ShowNext();
    }
}

bool NewsQueue::IsPlayerFree() const {
    return MapManager::Instance()->HasLoadMap() && SceneController::Instance().CanLoadScene() && !OverlayScene::IsOpen() &&
           !AdsController::IsAdRunning() && !AdsFullUI::IsBreakOn() && !RunningTutorial::Any() && !DialogController::IsAnybodySpeaking() &&
           UIHolder::Instance()->GetPopupActive() == 0 && !QueueShowManager::Instance()->Exists([](const QueueCommand&) { return true; });
}

bool NewsQueue::ShowNext() {
    const bool isPaused = *pauseSeconds > 0;
    if (isPaused && urgent->empty()) return false;
    const auto canWait = [&](const std::string& event) { return isPaused && !urgent->contains(event); };

    RecordList<EndedEvent> ended = DataWrapperNews::GetEnded();
    std::erase_if(ended, std::not_fn(&IsKnown));
    if (!std::ranges::all_of(ended, canWait, [](const auto& event) { return event->event; })) {
        ShowResults(ended);
        return true;
    }
    std::vector<News> all = AllNews();
    std::erase_if(all, [&](const News& news) { return canWait(news.id); });
    if (all.empty()) return false;
    ShowNews(*std::ranges::min_element(all, {}, [](const News& news) { return std::pair(news.rank, news.until); }), false);
    return true;
}

// --- Showing results ---

namespace {
// Returns the results to show next: either those that are shown alone, or all others. An urgent result decides,
// otherwise the oldest, so that both get their turn for players who rarely come.
RecordList<EndedEvent> NextOf(RecordList<EndedEvent> ended) {
    const auto awaited = std::ranges::find_if(ended, [](const auto& event) { return urgent->contains(event->event); });
    const bool isShownAlone = PanelOf(awaited == ended.end() ? *ended.front() : **awaited).isShownAlone;
    std::erase_if(ended, [isShownAlone](const auto& event) { return PanelOf(*event).isShownAlone != isShownAlone; });
    return ended;
}

bool HasResult(const EndedEvent& event) { return !event.isSeen && PanelOf(event).open; }

void QueueResult(const std::shared_ptr<EndedEvent>& event) {
    QueuePopup(PanelOf(*event).task(*event), [event] { return PanelOf(*event).open(*event); });
}

// `showsEventNames`: the panel also shows which event gave the prizes.
void HandOver(const RecordList<EndedEvent>& events, bool showsEventNames, const std::function<void()>& forget) {
    QueuePopup("prizes_of_events", [events, showsEventNames, forget] {
        const auto onClose = [forget] {
            forget();
            NewsQueue::onPrizesReceived->Invoke();
        };
        if (showsEventNames) RewardPanel::ShowEnded(events, onClose);
        else RewardPanel::ShowPrizes(*events.front(), onClose);
        return Handle<Popup>();
    });
}

// Shows the event's own popup, then the prizes if the popup does not contain them.
void ShowResult(const std::shared_ptr<EndedEvent>& event, const std::function<void()>& forget) {
    const ResultPopup::Options& panel = PanelOf(*event);
    if (HasResult(*event)) QueueResult(event);
    if (!event->prizes.empty() && !panel.showsPrizes) HandOver({event}, !panel.open, forget);
}

// Shows only the popup of the latest event, then one list with all prizes and the unused tools that were removed.
void ShowResultsTogether(const RecordList<EndedEvent>& events, const std::function<void()>& forget) {
    const bool areListed = std::ranges::any_of(events, [](const auto& event) { return !event->prizes.empty(); });
    RecordList<EndedEvent> withResult = events;
    std::erase_if(withResult, [](const auto& event) { return !HasResult(*event) || PanelOf(*event).showsPrizes; });
    // Without this list, only an event's own popup shows removed tools, so such an event is preferred.
    if (!areListed) std::ranges::stable_partition(withResult, [](const auto& event) { return event->lost.empty(); });
    if (!withResult.empty()) QueueResult(withResult.back());
    if (!areListed) return;
    RecordList<EndedEvent> listed = events;
    std::erase_if(listed, [](const auto& event) { return event->prizes.empty() && event->lost.empty(); });
    HandOver(listed, true, forget);
}
}

void NewsQueue::ShowResults(const RecordList<EndedEvent>& ended) {
    const RecordList<EndedEvent> shown = NextOf(ended);
    const auto forget = [shown] {
        for (const auto& event : shown) urgent->erase(event->event);
        DataWrapperNews::ForgetEnds(shown);
    };
    currentNews = shown.back()->event;
    activeWhileShowing->SetActive(true);
    if (shown.size() > 1 && !PanelOf(*shown.front()).isShownAlone) ShowResultsTogether(shown, forget);
    else
        for (const auto& event : shown) ShowResult(event, forget);
    QueueShowManager::Instance()->Show(
        "ends_told",
        [forget] {
            forget();
            BeginPause();
        },
        &QueueCommand::AutoTrueDelegate);
}

// --- Showing introductions and offers ---

void NewsQueue::ShowNews(const News& news, bool isIconTapped) {
    currentNews = news.id;
    activeWhileShowing->SetActive(true);
    const auto wasShown = std::make_shared<bool>(false);
    // The dialog counts as played only when all parts of the news were shown, so the mark set by Show is removed.
    const auto talk = [&] {
        if (DataWrapperTutorialDialog::HasDialogPlayed(news.dialog)) return;
        *wasShown = true;
        DialogController::Instance()->Show(news.dialog);
        DataWrapperTutorialDialog::ForgetDialog(news.dialog);
    };
    if (!news.popupComesFirst) talk();
    if (news.open)
        QueuePopup(news.task, [id = news.id, wasShown] {
            const auto current = Find(id);
            const Handle<Popup> popup = current && current->open ? current->open() : Handle<Popup>();
            if (popup) *wasShown = true;
            return popup;
        });
    if (news.popupComesFirst) talk();
    if (!PlayerPrefController::SkipTutorial && !DataWrapperTutorialDialog::HasTutorialPlayed(news.tutorialId)) {
        *wasShown = true;
        TutorialController::Instance()->ShowIf([id = news.id] { return Find(id).has_value(); }, news.tutorialId, isIconTapped);
    } else if (isIconTapped && news.enter) {
        QueueShowManager::Instance()->Show("enter_" + news.id, news.enter, &QueueCommand::AutoTrueDelegate);
    }
    MarkSeenAfterShowing(news, wasShown);
}

// Marks the news as seen after its last part. Then blocks the queue until the player has left the place to which it led.
void NewsQueue::MarkSeenAfterShowing(const News& news, const std::shared_ptr<const bool>& wasShown) {
    const auto lastThere = std::make_shared<double>(0);
    const auto hasLeft = [lastThere, isTargetOpen = news.isTargetOpen] {
        if (isTargetOpen && isTargetOpen()) *lastThere = Clock::RealSeconds();
        return !isTargetOpen || Clock::RealSeconds() - *lastThere > longestOpeningSeconds;
    };
    QueueShowManager::Instance()->Show(
        "told_" + news.id,
        [lastThere, wasShown, id = news.id, dialog = news.dialog] {
            *lastThere = Clock::RealSeconds();
            MarkSeen(id, dialog);
            const bool isStillNews = Find(id).has_value();  // could not be shown, and would be tried again at once
            if (*wasShown || isStillNews) BeginPause();
        },
        hasLeft);
}

// The queue waits while an overlay scene is open, and the player may close the game there. So the news counts as seen on arrival.
void NewsQueue::MarkSeenOnArrival() {
    const auto news = Find(currentNews);
    if (news && news->isTargetOpen && news->isTargetOpen()) MarkSeen(news->id, news->dialog);
}

void NewsQueue::MarkSeen(const std::string& id, const std::string& dialog) {
    if (!DataWrapperTutorialDialog::HasDialogPlayed(dialog)) DataWrapperTutorialDialog::CompleteDialog(dialog);
    urgent->erase(id);
    DataWrapperNews::ForgetBeginning(id);
    WithdrawOffer(id);
}
