/*
 * Pictures the ways in which rewards are presented: the reward panel with few and many items, the
 * panel for ended events, the gift popup in its phases, and the info popup of a gift. Each part
 * collects or continues before the next one opens.
 */
#include "game/rewards/PopupGift.h"
#include "game/rewards/PopupGiftInfo.h"
#include "game/rewards/RewardPanel.h"
#include "game/shell/popups/UIHolder.h"
#include "tests/screens/ScreenTest.h"

SCREENS(Rewards) {
    const std::vector<CountObject> few{{"ss_000", 50}, {"ss_001", 5}, {"t_01", 2}};
    const std::vector<CountObject> many{{"ss_000", 500}, {"ss_001", 120}, {"m_21", 12}, {"m_22", 8},
                                        {"t_01", 2},     {"t_02", 1},     {"bs_01", 3}};
    StartGameAt({.level = 6});
    // Loops over pointers, so that comparing addresses can choose the variant name.
    for (const auto* items : {&few, &many}) {
        RewardPanel::Show({*items, "daily_reward"});
        Picture<"RewardPanel">(items == &few ? "few" : "many");
        Tap("RewardPanel/Panel/Collect");
        Play(3s);
    }

    // std::make_shared can't take a braced list with named fields, so the event is built as a
    // parameter and moved in.
    const auto ended = [](EndedEvent event) { return std::make_shared<EndedEvent>(std::move(event)); };
    RewardPanel::ShowEnded(
        {ended({.nameKey = "name_liveops_exp", .prizes = few}), ended({.nameKey = "smash_name", .lost = {{"hammer", 13}}}),
         ended({.nameKey = "name_island_3", .prizes = {{"ss_000", 40}}}),
         ended({.nameKey = "name_liveops_leaderboard_level", .prizes = many})},
        {});
    Picture<"RewardPanel">("events");
    Tap("RewardPanel/Panel/Collect");
    Play(3s);

    PopupGift::Init({few, "daily_quest"});
    Picture<"PopupGift">("wrapped");
    // Nothing is tapped since the last picture. The gift opens by itself, and the settling time
    // picks the moment of the burst.
    Picture<"PopupGift">("bursting", 1750ms);
    Await("PopupGift/Continue");
    Picture<"PopupGift">("open");
    Tap("PopupGift/Continue");
    Play(3s);

    // This popup is built from its template below the UIHolder object and filled by hand.
    Instantiate(Template::Load("rewards/PopupGiftInfo"), &UIHolder::Instance()->Object())->Get<PopupGiftInfo>()->Init(few);
    Picture<"PopupGiftInfo">();
}
