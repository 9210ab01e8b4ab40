// The catalogue of the card album, with the rules that its records alone do not tell.
#pragma once

#include "RecordCheck.h"

void CheckAlbum(RecordCheck& check, Names& names, const Json& json);
// The boards' rewards while an album runs; the boards themselves stand in the text without "Card/".
void CheckAlbumOrders(RecordCheck& check, Names& names, const Json& json);
