#include "runtime/ui/Mask.h"

REGISTER(Mask)
