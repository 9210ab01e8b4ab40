// Tells the player what he did not ask for: that an event is over, that one begins, that something is on offer. He tells one thing
// once the island of a start stands, and the next one three minutes after that was closed: first what has ended, all in one, then
// what begins, last an offer. Never does he speak between two taps. So a visit belongs to the player.
//
// An event that begins says `Begun`, which marks it in the save until the player has been through its introduction. What that is,
// it adds whenever the herald asks. Who was interrupted hears it again from its first word.
//
//     Herald::Begun("smash");
//     Herald::onAsk->Add(this, [this](std::vector<News>& news) {
//         if (Herald::IsUnheard("smash")) news.push_back({.id = "smash", .until = endTime, .dialog = "ds_smash", .open = …});
//     });
//
// One that ends first settles everything, and says `Ended`; an `EndPanel` shows it.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/events/EventStates.h"
#include "game/shell/popups/Popup.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Singleton.h"

// What can be told, for as long as it is true. Its steps come in this order; each may be missing.
struct News {
    enum class Rank { End, Beginning, Offer };

    std::string id;
    Rank rank = Rank::Beginning;
    std::int64_t until = std::numeric_limits<std::int64_t>::max();  // what ends first is told first
    std::string dialog = {};
    std::string task = {};                     // the popup's name in the queue
    std::function<Handle<Popup>()> open = {};  // empty when it could not be opened
    bool popupComesFirst = false;              // and the talk after it
    std::string lesson = {};                   // to who has not had it
    // Where the lesson leads to is open, or on its way: nothing else is shown before the player has left it.
    std::function<bool()> isPlaceOpen = {};
    // What a tap on its icon does, where no lesson does it.
    std::function<void()> enter = {};
};

// Who shows how events of a kind ended.
class EndPanel {
public:
    struct Ways {
        std::string (*task)(const EndedEvent& event);  // its name in the popup queue; empty for one that is unknown here
        Handle<Popup> (*open)(const EndedEvent& event) = nullptr;
        bool showsPrizes = false;  // no other panel need do that
        bool comesAlone = false;   // it is never told together with others
    };
    EndPanel(std::string_view kind, Ways ways);
    // The kind of one in which the player had no part: he only gets his prizes.
    static constexpr const char* onlyPrizes = "only_prizes";
};

class Herald : public Component, public Singleton<Herald>, public IMessageHandle {
public:
    // `isPlayersDoing`: he has just opened it, or won it, or is there. Then he is told at once.
    static void Begun(const std::string& event, bool isPlayersDoing = false);
    // He has finished this quest since he came to this island.
    static bool HasJustFinished(std::string_view quest);
    // So is one whose lesson he never had: a save of an early version has no marks.
    static bool IsUnheard(std::string_view event, std::string_view lesson = {});
    // What it still gives is owed by now. Nobody speaks of one that he never heard of; who has won it, or is there, has.
    static void Ended(EndedEvent event, std::string_view lesson = {}, bool isPlayersDoing = false);

    // Its end was a mistake of the clock. What it gave is still handed over.
    static void GoesOn(std::string_view event);

    static inline PerRun<Event<std::vector<News>&>> onAsk;
    // An offer that has just begun. It waits for its turn on this island.
    static void Offer(News offer);
    // The player has come upon it by himself. False when it did not wait.
    static bool TakeBack(std::string_view offer);
    // Prizes of events were handed over.
    static inline PerRun<Event<>> onHandedOver;

    // The player has tapped the icon of an event. True when he has not heard of it: now he does, and comes in after that.
    static bool TellFirst(std::string_view event);

    // How long he is still silent, in seconds on an island.
    static inline PerRun<double> silence;
    // For three minutes, unless he is already.
    static void BeginSilence();

    void HandleMessage(const Message& message) override { finishedQuests.insert(message.Get<std::string>(0)); }
    void OnCreated() override;
    void OnFirstFrame() override { StartRoutine(Watch()); }

private:
    Routine Watch();
    bool IsPlayerFree() const;
    bool TellNext();
    void TellEnds(const RecordList<EndedEvent>& ended);
    void Tell(const News& news, bool isIconTapped);
    void NoteWhenTold(const News& news, const std::shared_ptr<const bool>& wasShown);
    void NoteArrival();
    static void NoteHeard(const std::string& id, const std::string& dialog);

    static std::vector<News> AllNews();
    static std::optional<News> Find(std::string_view id);

    std::vector<News> offers;
    std::set<std::string, std::less<>> finishedQuests;
    std::string telling;           // the event that is being told of
    Handle<SceneObject> speaking;  // active meanwhile
    DESCRIBE(Herald, Component, speaking)
};
