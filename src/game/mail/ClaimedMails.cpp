#include "game/mail/ClaimedMails.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"

namespace {
std::string FlagOf(std::string_view mailId) { return "mail_claimed_" + std::string(mailId); }
}

void ClaimedMails::Note(const std::vector<std::string>& mailIds, std::function<void(bool)> then) {
    const auto note = [&](GameData& data) {
        for (const std::string& id : mailIds)
            if (!Contains(data.flags, FlagOf(id))) data.flags.push_back(FlagOf(id));
    };
    DataController::ChangeAndTell(note, std::move(then));
}

bool ClaimedMails::IsNoted(const MailBoxItem& mail) { return Contains(DataController::Data().flags, FlagOf(mail.id)); }

bool ClaimedMails::Settle(const MailBoxItem& mail, const std::function<void()>& give) {
    const auto forget = [flag = FlagOf(mail.id)](GameData& data) { return std::erase(data.flags, flag) > 0; };
    if (!forget(DataController::Data())) return false;
    give();
    DataController::ChangeBackUp(forget);  // which owes the gift by now
    DataController::CheckSaveData(true);
    return true;
}
