/*
 * Ties one line event to game messages, news and analytics through handlers registered in the
 * constructor. While the event is active, spent gems and energy are tallied in the line's data,
 * and messages go on to the subclass. OnStart resets the tallies; OnEnd reads them back for the
 * final analytics record, after it has announced the result that the subclass supplies. AddNews
 * offers the introduction as long as it is unseen.
 */
#include "game/liveops/line/EventAdapter.h"

#include "backend/VyrAnalytics.h"
#include "game/catalog/events/LiveopsConfigManager.h"
#include "game/core/MessageManager.h"
#include "game/liveops/line/LineEventIcon.h"
#include "game/rewards/ItemProp.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "runtime/ui/Pointer.h"

using Constants::ID::ENERGY_ID, Constants::ID::GEM_ID;

// Returns whether this is the line's first event, and the player has just unlocked the line by finishing a quest.
static bool HasJustUnlockedLine(const LiveopsLineData& data) {
    const auto& lines = LiveopsConfigManager::GetAllLines();
    // A line that is not found counts as not just unlocked.
    const auto line = std::ranges::find(lines, data.lineId, [](const auto& known) { return known->lineId; });
    return data.currentEventIndex == 0 && line != lines.end() && NewsQueue::HasJustFinished((*line)->unlockQuest);
}

EventAdapter::EventAdapter(LineEvent& event, std::initializer_list<QenMessageType> messageTypes) : event(event) {
    event.onStartEvent.Add(this, &EventAdapter::OnStart);
    event.onEndEvent.Add(this, &EventAdapter::OnEnd);
    NewsQueue::onCollectNews->Add(this, &EventAdapter::AddNews);
    // Subscribed for every adapter, because the tallies of spent gems and energy need it even when
    // a subclass lists no types of its own.
    MessageManager::AddSubscriber(QenMessageType::OnConsumeItem, this);
    for (const QenMessageType type : messageTypes) MessageManager::AddSubscriber(type, this);
}

void EventAdapter::HandleMessage(const Message& message) {
    // Subclasses can rely on this check: OnGameMessage is not reached from here while the event is
    // inactive.
    if (!event.IsActive()) return;
    if (message.type == QenMessageType::OnConsumeItem) {
        const std::string& id = message.Get<std::string>(0);
        // Other items give an empty counter and are not tallied, but their message still reaches
        // OnGameMessage.
        const std::string counter = id == GEM_ID ? Spent("gem") : id == ENERGY_ID ? Spent("energy") : "";
        if (!counter.empty()) event.LineData()->SetValue(counter, event.LineData()->GetValue(counter) + message.Get<int>(1));
    }
    OnGameMessage(message);
}

// --- News about the start and the end ---

void EventAdapter::AddNews(std::vector<News>& news) const {
    const Handle<LineEventIcon> icon = event.Icon();
    // The icon is required because the news opens the popup through it.
    if (!event.IsActive() || !icon || !NewsQueue::IsIntroductionUnseen(event.name, event.tutorialId)) return;
    News begun{.id = event.name, .until = event.EndTime(), .dialog = "ds_" + event.name, .task = "spawn_" + event.name + "_popup"};
    begun.tutorialId = event.tutorialId;
    // The handle is captured by value and tested again, as the icon may be gone by the time this
    // is called.
    begun.isTargetOpen = [icon] { return icon && (icon->OpenedPopup() || icon->IsSceneOpen()); };
    const auto open = [icon] { return icon->OpenPopup(); };
    // There are three cases. An event without a popup of its own uses `enter`; one whose tutorial
    // has been played uses `open`; otherwise neither is set, because the tutorial opens the popup.
    if (!OpensPopup()) begun.enter = open;
    else if (DataWrapperTutorialDialog::HasTutorialPlayed(begun.tutorialId)) begun.open = open;
    news.push_back(std::move(begun));
}

void EventAdapter::OnStart() {
    LiveopsLineData& line = *event.LineData();
    DataWrapperTutorialDialog::ForgetDialog("ds_" + event.name);  // the dialog is shown at every start
    NewsQueue::EventStarted(event.name, HasJustUnlockedLine(line));
    Count("start");
    // OnEnd subtracts this from the total at that time: a start at 5000 and an end at 8600 report
    // 3600.
    line.SetValue(event.name + "_time_played_start", DataWrapperInfo::TotalPlayTime());
    // Both tallies start from zero, so that OnEnd reports only what was spent since this start.
    line.SetValue(Spent("gem"), 0);
    line.SetValue(Spent("energy"), 0);
}

void EventAdapter::OnEnd() {
    LiveopsLineData& line = *event.LineData();
    const Handle<LineEventIcon> icon = event.Icon();
    // Looked up before anything is closed, because an open popup also affects how the end is
    // announced below.
    const Handle<Popup> popup = icon ? icon->OpenedPopup() : Handle<Popup>();
    EndedEvent ended = GetResult().ToEndedEvent(event.name, IsWon());
    // This has to happen before `ended` is moved into the queue.
    if (!HasTakenPart()) ended.kind = ResultPopup::onlyPrizes;
    // The last argument is true if the player won or has the event's popup or scene open at this
    // moment.
    NewsQueue::EventEnded(std::move(ended), event.tutorialId, IsWon() || popup || (icon && icon->IsSceneOpen()));
    // Closed only after the result has been handed to the queue.
    if (popup) popup->AutoClose();
    if (line.isComplete) Count("complete");
    Count("end");
    VyrAnalytics::CounterLog({{"point", PointsAtEnd()},
                              {"time_played", DataWrapperInfo::TotalPlayTime() - line.GetValue(event.name + "_time_played_start")},
                              {"gem_spend", line.GetValue(Spent("gem"))},
                              {"energy_spend", line.GetValue(Spent("energy"))}},
                             "user_" + event.name);
}

void EventAdapter::Count(std::string_view counter, int value) const {
    VyrAnalytics::CounterLog({{std::string(counter), value}}, "user_" + event.name);
}

void EventAdapter::FlyPoints(std::string_view itemId, int amount) const {
    // Without an icon nothing flies; this is only the picture, and the points themselves are given
    // elsewhere.
    if (const auto icon = event.Icon()) ItemProp::SpawnTo(icon->Object(), {itemId, amount}, Vector3(Pointer::Position()), true);
}
