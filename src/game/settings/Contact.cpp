/*
 * Builds web and mail addresses from the settings and hands them to `Desktop::OpenPage`, which
 * opens the page or a prepared e-mail. Nothing is sent from here.
 */
#include "game/settings/Contact.h"

#include "backend/VyrUtils.h"
#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "runtime/app/Application.h"
#include "runtime/app/Desktop.h"
#include "runtime/base/Device.h"
#include "runtime/base/Http.h"

namespace {
std::string PlayerClass() { return std::to_string(PlayerClassifyController::GetPlayerClassifyLevel()); }
std::string CloudUserId() { return FirebaseServiceController::Instance()->UserId(); }

// Forms the block at the top of the mail body. App version 1.4 and player class 2 give "Version:
// 1.4_2".
std::string Sender() {
    return "Id :" + Device::Id() + "\nFbid: " + CloudUserId() + "\nDevice: " + Device::Model() + "\nVersion: " + VyrUtils::GetAppVersion() +
           "_" + PlayerClass();
}

// Both texts are encoded, because a space, a line break or "&" in them would otherwise break the
// address or end the field early.
void WriteMail(const std::string& subject, const std::string& body) {
    Desktop::OpenPage("mailto:" + Application::Setting("feedbackAddress") + "?subject=" + Http::Encode(subject) +
                      "&body=" + Http::Encode(body));
}
}

void Contact::OpenPrivacyPolicy() { Desktop::OpenPage(Application::Setting(Constants::Link::PRIVACY_POLICY)); }
void Contact::OpenTerms() { Desktop::OpenPage(Application::Setting(Constants::Link::TERM_SERVICE)); }
// The store page setting is only the front part of the address; the package name completes it.
void Contact::OpenStorePage() { Desktop::OpenPage(Application::Setting("storePage") + Application::Setting("package")); }

void Contact::WriteFeedback() { WriteMail("Mirel Island Feedback", Sender() + "\nYour feedback here:"); }
void Contact::AskToDeleteAccount() { WriteMail("Mirel Island Delete Account", Sender() + "\nYour reason delete account:"); }

// Puts the player's details into the subject, so the body holds only the prompt. Version 1.4 and
// class 2 end the subject with "_1.4_t2".
void Contact::WriteFeedbackAfterRating() {
    WriteMail("Mirel Island Feedback_id__" + Device::Id() + "_fbid_" + CloudUserId() + "_" + Device::Model() + "_" +
                  VyrUtils::GetAppVersion() + "_t" + PlayerClass(),
              "Your feedback here:");
}
