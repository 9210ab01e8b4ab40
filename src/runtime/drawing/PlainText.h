// For words from outside, such as names and mails: what looks like a colour tag in them is shown, not obeyed.
#pragma once

#include "runtime/base/Text.h"

inline std::string PlainText(std::string text) {
    return ReplaceAll(ReplaceAll(std::move(text), "<color=", "< color="), "</color>", "< /color>");
}
