// Returns the SHA-256 hash of any bytes in hexadecimal.
#pragma once

#include "runtime/base/Standard.h"

std::string Sha256Hex(std::string_view bytes);
