// Adds an event's popup to the popup queue. `open` opens and returns it. The queue continues when the popup and the
// rewards that it gave are closed, or at once if the popup could not be opened.
#pragma once

#include "game/shell/popups/Popup.h"

void QueuePopup(std::string_view task, std::function<Handle<Popup>()> open);
