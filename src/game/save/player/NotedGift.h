// A gift that somebody outside hands out once, such as a mail's. The save notes it before it is asked for; should the answer be
// lost, or the game die, the note tells later that it is still due. The gift then takes the place of its note in one write, also
// in the record from before a running tutorial: a kill neither loses it nor gives it twice.
#pragma once

#include "game/save/player/DataWrapperReward.h"

class NotedGift {
public:
    // `then` hears on a later frame whether the notes are on the disk. Nothing may be asked for before.
    static void Note(const std::vector<std::string>& notes, std::function<void(bool ok)> then);
    static bool IsNoted(std::string_view note);
    static std::vector<std::string> AllThatBegin(std::string_view with);
    // Owed and on the disk. Empty, and nothing happens, when it is not noted: the gift is the player's already.
    static RewardBatch Settle(std::string_view note, const Reward& gift, bool waitsForTap = false);
    // For a gift that may be answered again once it is paid, such as a gift code's: here the note says that it was, and stays.
    static RewardBatch SettleOnce(std::string_view note, const Reward& gift);
};
