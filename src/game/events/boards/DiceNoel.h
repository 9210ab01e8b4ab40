// Starts the winter dice event five days after the start of the winter garden. If the event ends before the garden, the
// next start of the game starts it again.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/events/LiveopsScheduler.h"

class DiceNoel : public Referable, public IMessageHandle, public ILiveopsWorkaround {
public:
    // True while the winter garden is running and counts points.
    static bool IsGardenCounting();

    void HandleMessage(const Message& message) override;
    void Activate() override;
};
