// The popup that a button of the HUD leads to, named by its template. A button without one is not shown.
#pragma once

#include "runtime/scene/Template.h"

// Calls one of the popup's described operations; the popup is made if need be.
void CallPopup(const Template& popup, std::string_view operation, std::string_view argument = "");
