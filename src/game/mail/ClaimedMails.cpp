#include "game/mail/ClaimedMails.h"

namespace {
std::string NoteOf(std::string_view mailId) { return "mail_claimed_" + std::string(mailId); }
std::string SecondNoteOf(std::string_view mailId) { return "mail_claimed_twice_" + std::string(mailId); }
}

void ClaimedMails::Note(const std::vector<std::string>& mailIds, std::function<void(bool)> then, bool twice) {
    std::vector<std::string> notes;
    for (const std::string& id : mailIds) {
        notes.push_back(NoteOf(id));
        if (twice) notes.push_back(SecondNoteOf(id));
    }
    NotedGift::Note(notes, std::move(then));
}

bool ClaimedMails::IsNoted(const MailBoxItem& mail) { return NotedGift::IsNoted(NoteOf(mail.id)); }

RewardBatch ClaimedMails::Settle(const MailBoxItem& mail, const Reward& gift) { return NotedGift::Settle(NoteOf(mail.id), gift); }

bool ClaimedMails::HasSecondHalf(const MailBoxItem& mail) { return mail.used && NotedGift::IsNoted(SecondNoteOf(mail.id)); }

RewardBatch ClaimedMails::SettleSecondHalf(const MailBoxItem& mail, const Reward& gift) {
    return NotedGift::Settle(SecondNoteOf(mail.id), gift);
}
