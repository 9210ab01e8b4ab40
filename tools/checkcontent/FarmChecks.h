// Check the catalogues of crops, animals and decorations, including rules that the record types do not express.
#pragma once

#include "RecordCheck.h"

void CheckPlants(RecordCheck& check, Names& names, const Json& json);
void CheckAnimals(RecordCheck& check, Names& names, const Json& json);
void CheckDecorations(RecordCheck& check, Names& names, const Json& json);
