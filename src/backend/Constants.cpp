#include "backend/Constants.h"

static PerRun<vyr::Constants> constants;

vyr::Constants& vyr::Constants::Current() { return *constants; }
