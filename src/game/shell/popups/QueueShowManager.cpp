#include "game/shell/popups/QueueShowManager.h"

REGISTER(QueueShowManager)
