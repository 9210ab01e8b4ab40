// Starts the events of all lines. A line is an endless rotation of timed events. It is unlocked by a quest; then its
// events run one after the other, with the configured pause after each.
#pragma once

#include "game/core/GameManager.h"
#include "game/liveops/line/ILiveopsController.h"
#include "game/save/events/LiveopsLineData.h"
#include "game/save/events/LiveopsScheduler.h"

class LiveopsMetaController : public GameManager {
public:
    // Registers the implementation of LiveopsScheduler. This must happen before the player's data is loaded.
    void Initialize() override;

    // Lets the line start its next event at `unixTime`, or as soon as the player is on an island after that.
    static void AddEventStartSchedule(int lineId, std::int64_t unixTime);
    // Starts or continues the events of all unlocked lines. Called when a saved game is loaded, the home island is opened,
    // or a quest is completed.
    static void CheckStartNewEvent();
    static void StartNewEventInLine(LiveopsLineData& line);        // does not check whether the pause is over
    static ILiveopsController* GetEventById(std::string_view id);  // null if the game does not know the event

    // Used by LineEventRegistration. A `Maker` creates an event's controller, once per run of the game.
    using Maker = ILiveopsController& (*)();
    static void AddKind(Maker maker);
};

// Registers an event and its adapter. Use it in the event's source file:
//
//     static const LineEventRegistration<LiveopsExpController, ExpAdapter> registration;
template<class Controller, class Adapter>
struct LineEventRegistration {
    LineEventRegistration() {
        LiveopsMetaController::AddKind([]() -> ILiveopsController& {
            Adapter::Instance();
            return Controller::Instance();
        });
    }
};
