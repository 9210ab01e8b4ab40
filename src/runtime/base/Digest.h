// The SHA-256 digest of any bytes, in hexadecimal: as good as a name that nothing else has.
#pragma once

#include "runtime/base/Standard.h"

std::string Sha256Hex(std::string_view bytes);
