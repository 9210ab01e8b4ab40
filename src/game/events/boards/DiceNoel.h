// The winter board belongs to the winter garden: its line opens five days after that began.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/events/LiveopsScheduler.h"

class DiceNoel : public Referable, public IMessageHandle, public ILiveopsWorkaround {
public:
    // The winter garden runs, and still counts points.
    static bool IsGardenCounting();

    void HandleMessage(const Message& message) override;
    void Activate() override;
};
