// The adapters of the two dice events. Energy that the player spends gives throws.
#pragma once

#include "game/events/boards/LiveopsDiceController.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/liveops/line/EventAdapter.h"

class DiceBoardAdapter : public EventAdapter {
protected:
    DiceBoardAdapter(DiceEvent& board, std::initializer_list<QenMessageType> messageTypes);
    void OnGameMessage(const Message& message) override;
    int PointsAtEnd() const override { return board.Data()->currentPoint; }
    EventResult GetResult() const override;

private:
    DiceEvent& board;
};

class DiceAdapter : public DiceBoardAdapter, public RunSingleton<DiceAdapter> {
public:
    DiceAdapter() : DiceBoardAdapter(LiveopsDiceController::Instance(), {}) {}
};

class DiceNoelAdapter : public DiceBoardAdapter, public RunSingleton<DiceNoelAdapter> {
public:
    DiceNoelAdapter();

protected:
    void OnGameMessage(const Message& message) override;
};
