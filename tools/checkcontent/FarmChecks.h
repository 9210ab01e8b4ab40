// The catalogues of crops, animals and decorations, with the rules that their records alone do not tell.
#pragma once

#include "RecordCheck.h"

void CheckPlants(RecordCheck& check, Names& names, const Json& json);
void CheckAnimals(RecordCheck& check, Names& names, const Json& json);
void CheckDecorations(RecordCheck& check, Names& names, const Json& json);
