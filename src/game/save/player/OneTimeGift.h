// A gift that a server hands out only once, such as a mail's attachment. A note is saved before the gift is requested. If the answer is
// lost or the process is killed, the note shows that the gift is still due. The gift later replaces its note in a single write, also in the
// snapshot of a running tutorial, so it is neither lost nor given twice.
#pragma once

#include "game/save/player/DataWrapperReward.h"

class OneTimeGift {
public:
    // `then` is called on a later frame and receives whether the notes are on disk. Do not request the gifts before that.
    static void Note(const std::vector<std::string>& notes, std::function<void(bool ok)> then);
    static bool IsNoted(std::string_view note);
    static std::vector<std::string> FindByPrefix(std::string_view with);
    // Replaces the note by a pending reward and writes that to disk. Returns an empty batch if there is no note: the gift was already
    // given.
    static RewardBatch Claim(std::string_view note, const Reward& gift, bool waitsForTap = false);
    // For gifts that the server may send again, such as those of a gift code. Here, the note means that the gift was given, and it stays.
    static RewardBatch ClaimOnce(std::string_view note, const Reward& gift);
};
