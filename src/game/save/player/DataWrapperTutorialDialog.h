// Stores which tutorials, dialogs and hints the player has seen. An empty id counts as seen.
#pragma once

#include "game/save/GameData.h"

class DataWrapperTutorialDialog {
public:
    static bool HasTutorialPlayed(std::string_view id);
    static void CompleteTutorial(std::string_view id);

    static bool HasDialogPlayed(std::string_view id);
    static void CompleteDialog(std::string_view id);
    static void ForgetDialog(std::string_view id);
    static const std::vector<std::string>& GetAllDialogs();  // in the order in which they were played

    // Hints that do not block the game, by their number in Hint.h.
    static bool IsPassiveTutorialCompleted(int id);
    static void CompletePassiveTutorial(int id);
};
