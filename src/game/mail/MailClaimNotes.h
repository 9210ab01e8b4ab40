// Notes about mails whose gifts the player has requested, but not received yet (see OneTimeGift). If the backend's
// answer is lost, or the game is closed, the mailbox gives the gift later, when the backend lists the mail as used.
#pragma once

#include "backend/player/MailBoxItem.h"
#include "game/save/player/OneTimeGift.h"

class MailClaimNotes {
public:
    // `then` is called on a later frame and receives whether the notes are on disk. Do not request the gifts before that.
    // `twice`: the player can get the gift a second time for an ad or a ticket, even days later.
    static void Note(const std::vector<std::string>& mailIds, std::function<void(bool ok)> then, bool twice = false);
    static bool IsNoted(const MailBoxItem& mail);
    // Replaces the mail's note by a pending reward. Returns an empty batch if there is no note: the gift was already given.
    static RewardBatch Claim(const MailBoxItem& mail, const Reward& gift);

    // True if the player has received the gift once, and can still get it a second time.
    static bool HasSecondHalf(const MailBoxItem& mail);
    static RewardBatch ClaimSecondHalf(const MailBoxItem& mail, const Reward& gift);
};
