// Runs out when nothing has moved in the game for a while: nothing was harvested, paid, built, begun, told or completed.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/base/Handle.h"

class Patience : public Referable, public IMessageHandle {
public:
    explicit Patience(double seconds);  // of play

    bool HasRunOut() const;
    void Renew();
    void HandleMessage(const Message&) override { Renew(); }

private:
    double seconds, lastMove = 0;
};
