// Connect the three ladders with the game.
#pragma once

#include "game/liveops/line/EventAdapter.h"
#include "game/liveops/milestones/MilestoneEvents.h"

class MilestoneAdapter : public EventAdapter {
protected:
    MilestoneAdapter(MilestoneEvent& ladder, std::initializer_list<QenMessageType> heard);
    int PointsAtEnd() const override { return ladder.Data()->currentPoint; }
    EventFarewell Farewell() const override;

    MilestoneEvent& ladder;
};

class CraftingAdapter : public MilestoneAdapter, public OncePerRun<CraftingAdapter> {
public:
    CraftingAdapter() : MilestoneAdapter(LiveopsCraftingController::Instance(), {QenMessageType::OnCollectToolCraft}) {}

protected:
    void Hear(const Message& message) override;
};

class ExpAdapter : public MilestoneAdapter, public OncePerRun<ExpAdapter> {
public:
    ExpAdapter() : MilestoneAdapter(LiveopsExpController::Instance(), {QenMessageType::OnReceiveItem}) {}

protected:
    void Hear(const Message& message) override;
};

// As long as it runs, each quest's row tells how many points the quest brings.
class ExploreAdapter : public MilestoneAdapter, public OncePerRun<ExploreAdapter> {
public:
    ExploreAdapter();

protected:
    void Hear(const Message& message) override;
    bool OpensPopup() const override { return false; }

private:
    void ShowTag();
    void HideTag();
};
