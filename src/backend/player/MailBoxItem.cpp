/*
 * Converts mails to and from a positional array and cleans up their times.
 */
#include "backend/player/MailBoxItem.h"

std::string MailBoxItem::ToMessagePack() const {
    return Json(Json::Array{id, title, body, int(type), reward, link, createdAt}).ToMessagePack();
}

std::optional<MailBoxItem> MailBoxItem::FromMessagePack(std::string_view bytes) {
    const Json packed = Json::ParseMessagePack(bytes);
    if (packed.IsNull()) return {};
    MailBoxItem mail;
    std::size_t next = 0;
    // Members are filled from left to right, in the order ToMessagePack writes them. An array of
    // three sets id, title and body; the rest keep their defaults, and extra items are ignored.
    const auto take = [&](auto&... members) { ((next < packed.Items().size() ? ReadJson(packed.Items()[next++], members) : void()), ...); };
    take(mail.id, mail.title, mail.body, mail.type, mail.reward, mail.link, mail.createdAt);
    mail.AfterRead();
    return mail;
}

void MailBoxItem::AfterRead() {
    createdAt = std::max<std::int64_t>(createdAt, 0);
    expiredAt = std::max<std::int64_t>(expiredAt, 0);
}
