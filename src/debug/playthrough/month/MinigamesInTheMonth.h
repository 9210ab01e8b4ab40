#pragma once

#include "runtime/base/Routine.h"

// Leaves the open minigame, after playing its lessons to the end.
Routine LeaveMinigame();
