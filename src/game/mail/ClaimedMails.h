// Mails whose gift the player has asked for and not got yet. The save knows them before the backend books the gift: should its
// answer be lost, or the game die, the mailbox gives the gift once the backend calls the mail used.
#pragma once

#include "backend/player/MailBoxItem.h"
#include "game/save/player/NotedGift.h"

class ClaimedMails {
public:
    // `then` hears on a later frame whether that is on the disk. Nothing may be asked of the backend before.
    // `twice`: the gift comes a second time when a video or a ticket has paid for that, be it days later.
    static void Note(const std::vector<std::string>& mailIds, std::function<void(bool ok)> then, bool twice = false);
    static bool IsNoted(const MailBoxItem& mail);
    // What the mail brings is owed from now on, provided that the mail is noted still. Empty when it is not: the gift is the
    // player's already.
    static RewardBatch Settle(const MailBoxItem& mail, const Reward& gift);

    // The first half is the player's, the second is not paid for yet.
    static bool HasSecondHalf(const MailBoxItem& mail);
    static RewardBatch SettleSecondHalf(const MailBoxItem& mail, const Reward& gift);
};
