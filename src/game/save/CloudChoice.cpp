#include "game/save/CloudChoice.h"

#include "runtime/base/Preferences.h"
#include "runtime/base/Worker.h"

static constexpr std::string_view chosenUserKey = "cloud_choice_settled";

bool CloudChoice::IsMadeFor(std::string_view userId) { return !userId.empty() && Preferences::GetText(chosenUserKey) == userId; }

void CloudChoice::Save(std::string_view userId) {
    Preferences::SetText(chosenUserKey, userId);
    Preferences::Save();
    Worker::Finish();
}

void CloudChoice::Reopen() {
    if (!Preferences::GetText(chosenUserKey).empty()) Save("");
}
