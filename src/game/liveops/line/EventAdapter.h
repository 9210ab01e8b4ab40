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
#include "game/liveops/line/LiveopsEndPanel.h"
#include "game/story/Herald.h"

class EventAdapter : public Referable, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;

protected:
    EventAdapter(LineEvent& event, std::initializer_list<QenMessageType> heard);

    // Something happened in the game while the event runs.
    virtual void Hear(const Message& message) = 0;
    virtual int PointsAtEnd() const = 0;
    // Asked while the event still holds its record: what the popup says that closes it, and what is owed to the player.
    virtual EventFarewell Farewell() const = 0;
    // The player has ended it himself, by reaching all there is.
    virtual bool IsWon() const { return event.LineData()->isComplete; }
    // Otherwise nothing is said about how it went.
    virtual bool HasTakenPart() const { return true; }
    // From the second time on its popup opens after the talk; at first the tutorial leads to it.
    virtual bool OpensPopup() const { return true; }

    void Count(std::string_view counter, int value = 1) const;
    // The icons fly from where the player's finger was to the event's icon.
    void FlyPoints(std::string_view itemId, int amount) const;

    LineEvent& event;

private:
    void OnStart();
    void OnEnd();
    void TellNews(std::vector<News>& news) const;

    std::string Spent(std::string_view currency) const { return event.name + "_" + std::string(currency) + "_spend"; }
};
