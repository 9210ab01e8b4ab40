/*
 * Compares the pointer with its place in the previous frame and, on movement or a press, reports
 * the seconds since the last press.
 */
#include "game/shell/scenes/IdleDetector.h"

#include "game/save/TimeManager.h"
#include "runtime/ui/Pointer.h"

REGISTER(IdleDetector)

void IdleDetector::OnFirstFrame() {
    pointer = Pointer::Position();
    NoteTouch();
    TimeManager::Instance().onLongAbsence.Add(this, &IdleDetector::NoteTouch);  // also raised after a pause, which must not count again
}

void IdleDetector::OnFrame() {
    const bool isMoving = std::exchange(pointer, Pointer::Position()) != Pointer::Position();
    if (!isMoving && !Pointer::IsDown()) return;
    // Must precede NoteTouch, which would cut the reported time to nearly zero.
    TimeManager::Instance().EndAbsence(Clock::SteadySeconds() - touchedAt);
    if (Pointer::IsDown()) NoteTouch();
}

void IdleDetector::NoteTouch() { touchedAt = Clock::SteadySeconds(); }
