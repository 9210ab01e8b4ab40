// The catalogue of the card album, with the rules that its records alone do not tell.
#pragma once

#include "RecordCheck.h"

void CheckAlbum(RecordCheck& check, Names& names, const Json& json);
// The boards' rewards while an album runs; the boards themselves stand in the text without "Card/".
void CheckAlbumOrders(RecordCheck& check, Names& names, const Json& json);
// A text that counts while an album runs gives what the `plain` one gives, and cards: beside it, or in the place of something.
void CheckAlbumCopy(RecordCheck& check, const Json& album, const Json& plain);
