// A window that stays open, or a machine that sleeps over it, knows no pause. So the player of an island counts as away
// since his last touch, and is back as soon as the pointer moves.
#pragma once

#include "runtime/scene/Component.h"

class AbsenceWatch : public Component {
public:
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    void NoteTouch();

    Vector2 pointer;
    double touchedAt = 0;  // by the clock that never jumps
    DESCRIBE(AbsenceWatch, Component)
};
