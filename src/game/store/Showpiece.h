// Keeps the picture of an offer alive: rays turn, treasures breathe and rock.
#pragma once

#include "runtime/scene/Component.h"

class Showpiece : public Component {
public:
    void OnFrame() override;

private:
    float turn = 0;     // degrees a second
    float rock = 0;     // degrees to each side
    float breathe = 0;  // part of its size
    float seconds = 2.4f;
    float time = 0;
    DESCRIBE(Showpiece, Component, turn, rock, breathe, seconds)
};
