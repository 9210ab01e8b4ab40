/*
 * Times the player's absence from the last press and reports it to TimeManager whenever the
 * pointer moves or is down.
 */
#include "game/shell/scenes/AbsenceWatch.h"

#include "game/save/TimeManager.h"
#include "runtime/ui/Pointer.h"

REGISTER(AbsenceWatch)

void AbsenceWatch::OnFirstFrame() {
    pointer = Pointer::Position();
    NoteTouch();
    TimeManager::Instance().onLongAbsence.Add(this, &AbsenceWatch::NoteTouch);  // TimeManager also raises it after a long pause
}

void AbsenceWatch::OnFrame() {
    const bool isMoving = std::exchange(pointer, Pointer::Position()) != Pointer::Position();
    if (!isMoving && !Pointer::IsDown()) return;
    TimeManager::Instance().EndAbsence(Clock::SteadySeconds() - touchedAt);
    // Only a press restarts the count; mere movement leaves touchedAt as it was.
    if (Pointer::IsDown()) NoteTouch();
}

void AbsenceWatch::NoteTouch() { touchedAt = Clock::SteadySeconds(); }
