// Popup with a row of rewards and one button. The rewards are saved as pending by Show, and paid when the popup closes.
//
//     RewardPanel::Show({items, "tribal_order"}, [view] { if (view) view->Refresh(); });
#pragma once

#include "game/rewards/RewardPopup.h"
#include "game/save/events/EventStates.h"
#include "game/shell/kit/RewardRow.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"

// Row of one event in the list of ShowEnded: its prizes, and the items that were left unused there. Template: rewards/EndedEvent.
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
    // `onClose` is called once, after the payment, unless the scene ends first. It must only refresh the UI: mark a claim before the call.
    static void Show(const Reward& reward, std::function<void()> onClose = {});
    // Shows rewards that are already pending. If they were paid in the meantime, only `onClose` is called.
    static void ShowPending(const RewardBatch& batch, std::function<void()> onClose = {});
    // Shows items that the player already has, and lets their icons fly.
    static void ShowGiven(std::vector<CountObject> items, std::function<void()> onClose = {});
    // Shows the prizes of an event that has ended, and pays them.
    static void ShowPrizes(const EndedEvent& event, std::function<void()> onClose = {});
    // Does the same for several events. Lists each one with its name and the tools that the player has not used there.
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
    std::vector<Handle<SceneObject>> cells;  // the object that shows each item
    DESCRIBE(RewardPanel, Popup, elementTemplate, eventTemplate, elementHolder, scrollView, eventList, appearClip)
};
