// Connects a line event with the rest of the game: turns what the player does into points, announces the event's
// start and result through NewsQueue, and reports them to analytics.
//
//     class RankingExpAdapter : public EventAdapter, public RunSingleton<RankingExpAdapter> {
//     public:
//         RankingExpAdapter() : EventAdapter(LiveopsRankingExpController::Instance(), {QenMessageType::OnReceiveItem}) {}
//     protected:
//         void OnGameMessage(const Message& message) override;      // gives points
//         …
//     };
//
// For milestone events, MilestoneAdapter implements everything except OnGameMessage.
#pragma once

#include "game/liveops/line/LineEvent.h"
#include "game/liveops/line/LiveopsEndPanel.h"
#include "game/story/NewsQueue.h"

class EventAdapter : public Referable, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;

protected:
    EventAdapter(LineEvent& event, std::initializer_list<QenMessageType> messageTypes);

    // Called while the event runs, for the messages passed to the constructor and always for OnConsumeItem.
    virtual void OnGameMessage(const Message& message) = 0;
    virtual int PointsAtEnd() const = 0;
    // Returns the texts of the result panel and the prizes still to be paid. Called while the event still holds its data.
    virtual EventResult GetResult() const = 0;
    // True if the player ended the event early by reaching all its prizes.
    virtual bool IsWon() const { return event.LineData()->isComplete; }
    // If false, the player gets the prizes without a result panel.
    virtual bool HasTakenPart() const { return true; }
    // Whether the event's popup opens after the introductory dialog. The first time, the tutorial opens it instead.
    virtual bool OpensPopup() const { return true; }

    void Count(std::string_view counter, int value = 1) const;
    // Shows points flying from the pointer's position to the event's icon. `itemId` only selects their picture, "Icons/<itemId>.png".
    void FlyPoints(std::string_view itemId, int amount) const;

    LineEvent& event;

private:
    void OnStart();
    void OnEnd();
    void AddNews(std::vector<News>& news) const;

    std::string Spent(std::string_view currency) const { return event.name + "_" + std::string(currency) + "_spend"; }
};
