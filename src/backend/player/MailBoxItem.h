// One mail in the player's mailbox.
#pragma once

#include "runtime/base/Json.h"
#include "runtime/base/Ticks.h"

enum class MailContentType { Normal = 1, Reward = 2, OpenLink = 3, Input = 4 };

struct MailBoxItem {
    std::string id;
    std::string title;
    std::string body;
    MailContentType type = MailContentType::Normal;
    std::string reward;      // items and amounts, as JSON text
    std::string rewardType;  // the source name under which the rewards are logged
    std::string link;
    std::int64_t createdAt = 0;  // ticks
    std::int64_t expiredAt = 0;
    bool read = false;
    bool used = false;     // rewards taken, answer sent, link opened
    std::string metaData;  // "bonusX2": an advertisement doubles its rewards

    UtcTime GetCreatedAtTime() const { return TimeOfTicks(createdAt); }
    UtcTime GetExpiredAtTime() const { return TimeOfTicks(expiredAt); }

    // Short form: an array of seven members without names. Nil is read as no mail.
    std::string ToMessagePack() const;
    static std::optional<MailBoxItem> FromMessagePack(std::string_view bytes);

    // Replaces negative times with 0.
    void AfterRead();
    FIELDS(MailBoxItem, id, title, body, type, reward, rewardType, link, createdAt, expiredAt, read, used, metaData)
};

// Number of unread or unused mails of each type.
struct MailNumnberInfo {
    int Normal = 0, Reward = 0, OpenLink = 0, Input = 0, Total = 0;
    FIELDS(MailNumnberInfo, Normal, Reward, OpenLink, Input, Total)
};
