#include "game/shell/scenes/AbsenceWatch.h"

#include "game/save/TimeManager.h"
#include "runtime/ui/Pointer.h"

REGISTER(AbsenceWatch)

void AbsenceWatch::OnFirstFrame() {
    pointer = Pointer::Position();
    touchedAt = Clock::SteadySeconds();
}

void AbsenceWatch::OnFrame() {
    const bool isMoving = std::exchange(pointer, Pointer::Position()) != Pointer::Position();
    if (!isMoving && !Pointer::IsDown()) return;
    const double now = Clock::SteadySeconds();
    const bool wasLongAway = TimeManager::Instance().EndAbsence(now - touchedAt);
    if (wasLongAway || Pointer::IsDown()) touchedAt = now;
}
