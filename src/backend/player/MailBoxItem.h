// One mail in the player's box.
#pragma once

#include "runtime/base/Json.h"
#include "runtime/base/Ticks.h"

enum class MailContentType { Normal = 1, Reward = 2, OpenLink = 3, Input = 4 };

struct MailBoxItem {
    std::string id;
    std::string title;
    std::string body;
    MailContentType type = MailContentType::Normal;
    std::string reward;      // a list of amounts, as JSON text
    std::string rewardType;  // the source under which they are logged
    std::string link;
    std::int64_t createdAt = 0;  // ticks
    std::int64_t expiredAt = 0;
    bool read = false;
    bool used = false;     // rewards taken, answer sent, link opened
    std::string metaData;  // "bonusX2": an advertisement doubles its rewards

    UtcTime GetCreatedAtTime() const { return TimeOfTicks(createdAt); }
    UtcTime GetExpiredAtTime() const { return TimeOfTicks(expiredAt); }

    // The short form: seven members without their names. Nil is no mail.
    std::string ToMessagePack() const;
    static std::optional<MailBoxItem> FromMessagePack(std::string_view bytes);

    void AfterRead();
    FIELDS(MailBoxItem, id, title, body, type, reward, rewardType, link, createdAt, expiredAt, read, used, metaData)
};

// How many mails of each kind wait for the player.
struct MailNumnberInfo {
    int Normal = 0, Reward = 0, OpenLink = 0, Input = 0, Total = 0;
    FIELDS(MailNumnberInfo, Normal, Reward, OpenLink, Input, Total)
};
