// "You got": a row of rewards and one button. They are owed from the call on, and paid when the panel closes.
//
//     RewardPanel::Show({items, "tribal_order"}, [view] { if (view) view->Refresh(); });
#pragma once

#include "game/rewards/RewardPopup.h"
#include "game/save/events/EventStates.h"
#include "game/shell/kit/RewardRow.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"

// What one event still gave, or what was left behind there, in the panel's list of several. Template: rewards/EndedEvent.
class EndedEventRow : public Component {
public:
    void Show(const EndedEvent& event);

private:
    Handle<Text> textName;
    Handle<RewardRow> prizes, lost;
    Handle<SceneObject> lostPart;
    DESCRIBE(EndedEventRow, Component, textName, prizes, lost, lostPart)
};

class RewardPanel : public RewardPopup<RewardPanel> {
public:
    // `onClose` runs once, after the payment, unless the scene ends first. It only refreshes views: mark a claim before the call.
    static void Show(const Reward& reward, std::function<void()> onClose = {});
    // For what has been owed for a while. What the next island has paid meanwhile is not shown again.
    static void ShowOwed(const RewardBatch& batch, std::function<void()> onClose = {});
    // For what Rewards::Give has given already: it is only shown, and flies.
    static void ShowGiven(std::vector<CountObject> items, std::function<void()> onClose = {});
    // What an event gave as it ended.
    static void ShowPrizes(const EndedEvent& event, std::function<void()> onClose = {});
    // The same of several, each under its name, and the tools that nobody used there.
    static void ShowEnded(RecordList<EndedEvent> events, std::function<void()> onClose);

private:
    void Fill();
    void FillByEvent(const RecordList<EndedEvent>& events);
    void Appear(ScrollView& list, Vector2 size);
    const SceneObject& CellOf(std::size_t index) const override { return *cells.at(index); }

    Template elementTemplate, eventTemplate;
    Handle<SceneObject> elementHolder;
    Handle<ScrollView> scrollView, eventList;  // one of them is shown
    Sound appearClip;
    std::vector<Handle<SceneObject>> cells;  // where each item is shown
    DESCRIBE(RewardPanel, Popup, elementTemplate, eventTemplate, elementHolder, scrollView, eventList, appearClip)
};
