// The picture of a test account: head and shoulders on a coloured disc.
#pragma once

#include <cstdint>
#include <string>

// Returns a square PNG. The colour is 0xRRGGBB.
std::string Portrait(uint32_t colour);
