// Dialogs between the characters.
#pragma once

#include "runtime/base/Json.h"

// One line of a dialog.
struct DialogData {
    int characterId = 0;
    std::string dialogTranslationKey;
    int emotion = 0;
    FIELDS(DialogData, characterId, dialogTranslationKey, emotion)
};

struct DialogWrapper {
    std::string id;
    std::vector<DialogData> dialogs;
    FIELDS(DialogWrapper, id, dialogs)
};
