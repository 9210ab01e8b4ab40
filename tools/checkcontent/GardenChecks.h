// The garden event: its objects, what they look like in each garden, and what they cost.
#pragma once

#include "RecordCheck.h"

void CheckGardens(RecordCheck& check, Names& names, const Json& json);
void CheckGardenLooks(RecordCheck& check, Names& names, const Json& json);
// Which garden follows which.
void CheckGardenOrder(RecordCheck& check, Names& names, const Json& json);
