#include "game/save/CloudChoice.h"

#include "runtime/base/Preferences.h"
#include "runtime/base/Worker.h"

static constexpr std::string_view settledUserKey = "cloud_choice_settled";

bool CloudChoice::IsSettledFor(std::string_view userId) { return !userId.empty() && Preferences::GetText(settledUserKey) == userId; }

void CloudChoice::Settle(std::string_view userId) {
    Preferences::SetText(settledUserKey, userId);
    Preferences::Save();
    Worker::Finish();
}

void CloudChoice::Reopen() {
    if (!Preferences::GetText(settledUserKey).empty()) Settle("");
}
