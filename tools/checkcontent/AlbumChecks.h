// The catalogue of the card album, with the rules that its records alone do not tell.
#pragma once

#include "RecordCheck.h"

void CheckAlbum(RecordCheck& check, Names& names, const Json& json);
