/*
 * Shows rewards in one popup, either as a row of cards or as a list of ended events. The static
 * Show functions turn their input into items to display and batches that are still pending, and
 * queue them with the function that fills the panel when its turn comes. Fill and FillByEvent then
 * note in `cells` which object stands for each item, and Appear switches to the matching list and
 * sizes the popup.
 */
#include "game/rewards/RewardPanel.h"

#include "game/core/Contains.h"
#include "game/rewards/RewardElement.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(RewardPanel)
REGISTER(EndedEventRow)

namespace {
constexpr float cardWidth = 162, panelMargin = 96, panelHeight = 390;
constexpr float fewestCards = 3, mostCards = 5.5f;  // half a card shows that the row can be scrolled
constexpr float eventsWidth = 860, aroundEvents = 216, rowHeight = 82, mostRows = 4.5f;
}

void RewardPanel::Show(const Reward& reward, std::function<void()> onClose) {
    ShowPending(Rewards::AddPending(reward), std::move(onClose));
}

void RewardPanel::ShowPending(const RewardBatch& batch, std::function<void()> onClose) {
    // A batch that is no longer pending is not shown again, but onClose is still called, so that
    // the caller can go on.
    const bool isStillPending = Contains(DataWrapperReward::GetAllPending(), batch);
    if (isStillPending) QueueShow({batch->items, {batch}, std::move(onClose)}, &RewardPanel::Fill);
    else if (onClose) onClose();
}

void RewardPanel::ShowGiven(std::vector<CountObject> items, std::function<void()> onClose) {
    // The list of batches is empty, because nothing is left to pay here.
    QueueShow({std::move(items), {}, std::move(onClose)}, &RewardPanel::Fill);
}

void RewardPanel::ShowPrizes(const EndedEvent& event, std::function<void()> onClose) {
    QueueShow({RewardRow::SumsOf(event.prizes), {event.pending.begin(), event.pending.end()}, std::move(onClose)}, &RewardPanel::Fill);
}

void RewardPanel::ShowEnded(RecordList<EndedEvent> events, std::function<void()> onClose) {
    // Events with prizes come first, and the order within both groups is kept. This has to happen
    // before the items are collected, because FillByEvent uses the same order to match its cells
    // to them.
    std::ranges::stable_partition(events, [](const auto& event) { return !event->prizes.empty(); });
    PopupRewards all{.onClose = std::move(onClose)};
    for (const auto& event : events) {
        std::ranges::copy(event->prizes, std::back_inserter(all.items));
        std::ranges::copy(event->pending, std::back_inserter(all.batches));
    }
    QueueShow(std::move(all), [events](RewardPanel& panel) { panel.FillByEvent(events); });
}

void RewardPanel::Fill() {
    // Two cards still get the width of three, 3 * 162 + 96 = 582. Eight cards show 5.5 of them in
    // a panel 987 wide, while the holder is 8 * 162 = 1296 wide and scrolls.
    const float count = float(Items().size()), inSight = std::clamp(count, fewestCards, mostCards);
    RewardElement::Fill(*elementHolder, elementTemplate, Items());
    elementHolder->SetSize({std::max(count, inSight) * cardWidth, elementHolder->Size().y});
    cells.clear();
    for (std::size_t i = 0; i < Items().size(); ++i) cells.push_back(&elementHolder->Child(i));
    Appear(*scrollView, {inSight * cardWidth + panelMargin, panelHeight});
}

void RewardPanel::FillByEvent(const RecordList<EndedEvent>& events) {
    // Three events give a height of 216 + 3 * 82 = 462; from five on it stays at 585 and the list
    // scrolls.
    Appear(*eventList, {eventsWidth, aroundEvents + rowHeight * std::min(float(events.size()), mostRows)});
    SceneObject& rows = *eventList->Content();
    while (rows.Children().size() < events.size()) Instantiate(eventTemplate, &rows);
    cells.clear();
    for (std::size_t i = 0; i < rows.Children().size(); ++i) {
        rows.Child(i).SetActive(i < events.size());
        if (i >= events.size()) continue;
        rows.Child(i).Get<EndedEventRow>()->Show(*events[i]);
        // The row is entered once per prize, so that `cells` has one entry for each item: an event
        // with three prizes adds its row three times, one without prizes adds nothing.
        cells.insert(cells.end(), events[i]->prizes.size(), &rows.Child(i));
    }
}

void RewardPanel::Appear(ScrollView& list, Vector2 size) {
    scrollView->Object().SetActive(&list == scrollView.Peek());
    eventList->Object().SetActive(&list == eventList.Peek());
    popup->SetSize(size);
    // The panel may have been scrolled in an earlier showing, so the position is reset.
    list.SetNormalizedPosition({0, 1});
    AudioManager::PlaySfx(appearClip);
}

void EndedEventRow::Show(const EndedEvent& event) {
    textName->SetKey(event.nameKey);
    prizes->Object().SetActive(!event.prizes.empty());
    prizes->ShowSums(event.prizes);
    lostPart->SetActive(!event.lost.empty());
    lost->Show(event.lost);
}
