// Contact with the game's developer: web pages and prepared e-mails. The addresses are in `settings.json`.
#pragma once

#include "runtime/base/Standard.h"

class Contact {
public:
    static void OpenPrivacyPolicy();
    static void OpenTerms();
    static void OpenStorePage();

    // The e-mails contain the player's id, device and version.
    static void WriteFeedback();
    static void WriteFeedbackAfterRating();
    static void AskToDeleteAccount();
};
