// Check the garden event: its objects, their looks in each garden, and their prices.
#pragma once

#include "RecordCheck.h"

void CheckGardens(RecordCheck& check, Names& names, const Json& json);
void CheckGardenLooks(RecordCheck& check, Names& names, const Json& json);
// Checks the order of the gardens.
void CheckGardenOrder(RecordCheck& check, Names& names, const Json& json);
