// Check the card album's catalogue, including rules that the record types do not express.
#pragma once

#include "RecordCheck.h"

void CheckAlbum(RecordCheck& check, Names& names, const Json& json);
// Checks the order boards' rewards during an album. The boards themselves are in the text outside of "Card/".
void CheckAlbumOrders(RecordCheck& check, Names& names, const Json& json);
// Checks a text that replaces the `plain` one during an album. It must give the same things; only cards may be added, or replace something.
void CheckAlbumCopy(RecordCheck& check, const Json& album, const Json& plain);
