// A timeout that expires when the game makes no progress: no harvest, payment, construction, craft, quest, dialog or tutorial.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/base/Handle.h"

class ProgressTimeout : public Referable, public IMessageHandle {
public:
    explicit ProgressTimeout(double seconds);  // game time

    bool HasRunOut() const;
    void Renew();
    void HandleMessage(const Message&) override { Renew(); }

private:
    double seconds, lastMove = 0;
};
