#include "game/mail/MailClaimNotes.h"

namespace {
std::string NoteOf(std::string_view mailId) { return "mail_claimed_" + std::string(mailId); }
std::string SecondNoteOf(std::string_view mailId) { return "mail_claimed_twice_" + std::string(mailId); }
}

void MailClaimNotes::Note(const std::vector<std::string>& mailIds, std::function<void(bool)> then, bool twice) {
    std::vector<std::string> notes;
    for (const std::string& id : mailIds) {
        notes.push_back(NoteOf(id));
        if (twice) notes.push_back(SecondNoteOf(id));
    }
    OneTimeGift::Note(notes, std::move(then));
}

bool MailClaimNotes::IsNoted(const MailBoxItem& mail) { return OneTimeGift::IsNoted(NoteOf(mail.id)); }

RewardBatch MailClaimNotes::Claim(const MailBoxItem& mail, const Reward& gift) { return OneTimeGift::Claim(NoteOf(mail.id), gift); }

bool MailClaimNotes::HasSecondHalf(const MailBoxItem& mail) { return mail.used && OneTimeGift::IsNoted(SecondNoteOf(mail.id)); }

RewardBatch MailClaimNotes::ClaimSecondHalf(const MailBoxItem& mail, const Reward& gift) {
    return OneTimeGift::Claim(SecondNoteOf(mail.id), gift);
}
