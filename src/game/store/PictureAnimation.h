// Animates the picture of an offer: it rotates, swings, or grows and shrinks.
#pragma once

#include "runtime/scene/Component.h"

class PictureAnimation : public Component {
public:
    void OnFrame() override;

private:
    float turn = 0;        // degrees per second
    float rock = 0;        // degrees to each side
    float breathe = 0;     // change of its size; 0.1 = 10 %
    float seconds = 2.4f;  // duration of one swing
    float time = 0;
    DESCRIBE(PictureAnimation, Component, turn, rock, breathe, seconds)
};
