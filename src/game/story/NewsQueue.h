// Shows unsolicited news: an event ended, an event started, an offer is available. Shows one item once the island
// has loaded, and the next one no sooner than three minutes after the last was closed, so that play is not
// interrupted. Ended events come first (in one item, unless `isShownAlone`), then started events, then offers.
//
// An event that starts calls `EventStarted`, which saves that the player has not seen its introduction, and adds the
// introduction whenever `onCollectNews` is raised. An interrupted introduction is shown again from the beginning.
//
//     NewsQueue::EventStarted("smash");
//     NewsQueue::onCollectNews->Add(this, [this](std::vector<News>& news) {
//         if (NewsQueue::IsIntroductionUnseen("smash")) news.push_back({.id = "smash", .until = endTime, .dialog = "ds_smash", .open = …});
//     });
//
// An event that ends saves its remaining prizes as pending rewards, then calls `EventEnded`. Its `ResultPopup` shows the result.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/events/EventStates.h"
#include "game/shell/popups/Popup.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Singleton.h"

// News is valid as long as `onCollectNews` returns it. Its dialog, popup and tutorial are shown in this order; each is optional.
struct News {
    enum class Rank { End, Beginning, Offer };

    std::string id;
    Rank rank = Rank::Beginning;
    std::int64_t until = std::numeric_limits<std::int64_t>::max();  // within a rank, news that ends first is shown first
    std::string dialog = {};
    std::string task = {};                     // name of the popup in the popup queue
    std::function<Handle<Popup>()> open = {};  // returns nothing if the popup could not be opened
    bool popupComesFirst = false;              // the dialog follows the popup
    std::string tutorialId = {};               // id of the tutorial; skipped if the player has played it
    // Returns whether the place to which the tutorial leads is open or loading. Nothing else is shown until the player has left it.
    std::function<bool()> isTargetOpen = {};
    // Called after a tap on the event's icon, if no tutorial is played.
    std::function<void()> enter = {};
};

// Registers the popup that shows the results of one kind of event.
class ResultPopup {
public:
    struct Options {
        std::string (*task)(const EndedEvent& event);  // name in the popup queue; empty if this version does not know the event
        Handle<Popup> (*open)(const EndedEvent& event) = nullptr;
        bool showsPrizes = false;   // the popup also shows the prizes
        bool isShownAlone = false;  // the result is not combined with those of other events
    };
    ResultPopup(std::string_view kind, Options options);
    // The kind of events whose result is not shown: the player only gets the prizes.
    static constexpr const char* onlyPrizes = "only_prizes";
};

class NewsQueue : public Component, public Singleton<NewsQueue>, public IMessageHandle {
public:
    // `isPlayersDoing`: the player has just opened or won the event, or is in it, so its introduction is shown without a pause.
    static void EventStarted(const std::string& event, bool isPlayersDoing = false);
    // Returns whether the player has completed this quest since coming to this island.
    static bool HasJustFinished(std::string_view quest);
    // Returns whether the player has not seen the event's introduction. Also true if its tutorial was not played,
    // because saves of early versions lack the mark that `EventStarted` sets.
    static bool IsIntroductionUnseen(std::string_view event, std::string_view tutorialId = {});
    // Saves the result of an event, whose remaining prizes must already be pending. If the player has not seen the introduction,
    // only the prizes are shown. `tutorialId` is as in IsIntroductionUnseen, but ignored if the player has won the event or is in it.
    static void EventEnded(EndedEvent event, std::string_view tutorialId = {}, bool isPlayersDoing = false);

    // Called when an event continues that a wrong clock had ended. Of its result, only the prizes are still shown.
    static void EventResumed(std::string_view event);

    static inline PerRun<Event<std::vector<News>&>> onCollectNews;
    // Adds an offer that has just started. It is dropped if the player leaves the island before its turn.
    static void Offer(News offer);
    // Removes an offer that the player has found on their own. Returns false if it was not waiting.
    static bool WithdrawOffer(std::string_view offer);
    // Raised when the player has received the prizes of ended events.
    static inline PerRun<Event<>> onPrizesReceived;

    // Called when the player taps an event's icon. If the introduction was not seen, shows it, then opens the event, and returns true.
    static bool ShowUnseenIntroduction(std::string_view event);

    // Seconds until the next item may be shown; counted only on an island.
    static inline PerRun<double> pauseSeconds;
    // Starts the pause of three minutes, unless one is running.
    static void BeginPause();

    void HandleMessage(const Message& message) override { finishedQuests.insert(message.Get<std::string>(0)); }
    void OnCreated() override;
    void OnFirstFrame() override { StartRoutine(Watch()); }

private:
    Routine Watch();
    bool IsPlayerFree() const;
    bool ShowNext();
    void ShowResults(const RecordList<EndedEvent>& ended);
    void ShowNews(const News& news, bool isIconTapped);
    void MarkSeenAfterShowing(const News& news, const std::shared_ptr<const bool>& wasShown);
    void MarkSeenOnArrival();
    static void MarkSeen(const std::string& id, const std::string& dialog);

    static std::vector<News> AllNews();
    static std::optional<News> Find(std::string_view id);

    std::vector<News> offers;
    std::set<std::string, std::less<>> finishedQuests;
    std::string currentNews;                 // id of the news that is being shown
    Handle<SceneObject> activeWhileShowing;  // active while news is shown
    DESCRIBE(NewsQueue, Component, activeWhileShowing)
};
