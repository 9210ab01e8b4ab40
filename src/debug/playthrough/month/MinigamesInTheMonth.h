#pragma once

#include "runtime/base/Routine.h"

// From whichever is open, once its lessons are learnt.
Routine ComeHomeFromMinigame();
