// Decides when a line of timed events begins and when its next event starts. A line opens with a quest; then each event
// runs for its time, the line rests as long as the rotation says, and the next one follows, for ever.
#pragma once

#include "game/core/GameManager.h"
#include "game/liveops/line/ILiveopsController.h"
#include "game/save/events/LiveopsLineData.h"
#include "game/save/events/LiveopsScheduler.h"

class LiveopsMetaController : public GameManager {
public:
    // Takes the role LiveopsScheduler, ahead of the player's data.
    void Initialize() override;

    // From then on the line may start its next event, as soon as an island is played.
    static void AddEventStartSchedule(int lineId, std::int64_t unixTime);
    static void CheckStartNewEvent();
    static void StartNewEventInLine(LiveopsLineData& line);
    static ILiveopsController* GetEventById(std::string_view id);  // null when nobody serves it

    // For LineEventRegistration: how an event comes to be, once per run.
    using Maker = ILiveopsController& (*)();
    static void AddKind(Maker maker);
};

// Makes an event known to the lines, together with what connects it with the game. In its source file:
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
