// The boards of orders, the calendar and the wheel of fortune: what they need in order to pay.
#pragma once

#include "RecordCheck.h"

void CheckOrderSources(RecordCheck& check, Names& names, const Json& json);
void CheckCalendar(RecordCheck& check, Names& names, const Json& json);
void CheckWheel(RecordCheck& check, Names& names, const Json& json);
