// The adapters of the two dice events. Energy that the player spends gives throws.
#pragma once

#include "game/events/boards/LiveopsDiceController.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/liveops/line/EventAdapter.h"

class DiceBoardAdapter : public EventAdapter {
protected:
    DiceBoardAdapter(DiceEvent& board, std::initializer_list<QenMessageType> heard);
    void Hear(const Message& message) override;
    int PointsAtEnd() const override { return board.Data()->currentPoint; }
    EventFarewell Farewell() const override;

private:
    DiceEvent& board;
};

class DiceAdapter : public DiceBoardAdapter, public OncePerRun<DiceAdapter> {
public:
    DiceAdapter() : DiceBoardAdapter(LiveopsDiceController::Instance(), {}) {}
};

class DiceNoelAdapter : public DiceBoardAdapter, public OncePerRun<DiceNoelAdapter> {
public:
    DiceNoelAdapter();

protected:
    void Hear(const Message& message) override;
};
