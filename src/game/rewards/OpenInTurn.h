// An event's popup that opens by itself waits for its turn in the popup queue. The next turn comes when it has left the
// screen, together with the rewards that it hands over; one that could not be opened is over at once.
#pragma once

#include "game/shell/popups/Popup.h"

void OpenInTurn(std::string_view task, std::function<Handle<Popup>()> open);
