// The ways to the game's maker: pages and prepared mails. Their addresses stand in `settings.json`.
#pragma once

#include "runtime/base/Standard.h"

class Contact {
public:
    static void OpenPrivacyPolicy();
    static void OpenTerms();
    static void OpenStorePage();

    // Each says who writes, from which device and version.
    static void WriteFeedback();
    static void WriteFeedbackAfterRating();
    static void AskToDeleteAccount();
};
