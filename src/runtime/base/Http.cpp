#include "runtime/base/Http.h"

void Http::Step() {}
