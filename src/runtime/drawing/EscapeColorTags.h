// Escapes the colour tags in texts from outside, such as names and mails, so that they are shown as text.
#pragma once

#include "runtime/base/Text.h"

inline std::string EscapeColorTags(std::string text) {
    return ReplaceAll(ReplaceAll(std::move(text), "<color=", "< color="), "</color>", "< /color>");
}
