// Check that the order boards, the calendar and the wheel of fortune can give their rewards.
#pragma once

#include "RecordCheck.h"

void CheckOrderSources(RecordCheck& check, Names& names, const Json& json);
void CheckCalendar(RecordCheck& check, Names& names, const Json& json);
void CheckWheel(RecordCheck& check, Names& names, const Json& json);
