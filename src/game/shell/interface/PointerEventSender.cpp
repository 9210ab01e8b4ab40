#include "game/shell/interface/PointerEventSender.h"

REGISTER(PointerEventSender)
