// Connects an event of the lines with the game: what the player does there becomes points, a helper presents the event
// when it starts, its last word is said when it ends, and the maker learns how it went.
//
//     class ExpAdapter : public EventAdapter, public OncePerRun<ExpAdapter> {
//     public:
//         ExpAdapter() : EventAdapter(LiveopsExpController::Instance(), {QenMessageType::OnReceiveItem}) {}
//     protected:
//         void Hear(const Message& message) override;      // gives points
//         …
//     };
#pragma once

#include "game/liveops/line/LineEvent.h"
#include "game/shell/popups/Popup.h"

class EventAdapter : public Referable, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;
    // In its turn; or earlier, by a place that is still open. Only the first call shows something.
    Handle<Popup> SayFarewell();

protected:
    EventAdapter(LineEvent& event, std::initializer_list<QenMessageType> heard);

    // Something happened in the game while the event runs.
    virtual void Hear(const Message& message) = 0;
    virtual int PointsAtEnd() const = 0;
    // Asked while the event still holds its record: what opens the popup that closes it.
    virtual std::function<Handle<Popup>()> Farewell() = 0;
    // At a start its popup opens by itself: usually from the second time on, for at first the tutorial shows it.
    virtual bool OpensPopup(bool isFirstTime) const { return !isFirstTime; }

    void Count(std::string_view counter, int value = 1) const;
    // The icons fly from where the player's finger was to the event's icon.
    void FlyPoints(std::string_view itemId, int amount) const;

    LineEvent& event;

private:
    void OnStart();
    void OnEnd();
    void OnDispose();
    // Whatever is due waits until the island stands, and again should the player leave it before its turn has come. That the
    // event has yet to be presented is kept in the line, so it also outlasts the end of the game.
    void ShowWhatIsDue();
    bool IsIntroductionDue() const;
    void Introduce() const;
    void EndIntroduction() const;
    bool CanBeShown() const { return event.IsActive() && event.Icon(); }

    std::function<Handle<Popup>()> farewell;

    std::string Spent(std::string_view currency) const { return event.name + "_" + std::string(currency) + "_spend"; }
    std::string IntroductionKey() const { return event.name + "_introduction"; }
};
