/*
 * Fills one place from a BoardRow, and keeps the row's rewards and the board so that a later tap
 * on the gift can ask that board to show them. Optional parts are tested before use, which lets
 * one class serve both the podium and the list.
 */
#include "game/liveops/leaderboard/LeaderboardElement.h"

#include "game/account/avatar/SetAvatar.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Random.h"
#include "runtime/base/Text.h"
#include "runtime/drawing/EscapeColorTags.h"

REGISTER(LeaderboardElement)

namespace {
constexpr int avatars = 14;

// Returns the picture of the gift for a place.
std::string GiftOf(int top) {
    // The first three places have a picture each, places 4 to 10 share kind 4 and all later ones
    // kind 5: place 7 gives "prize_4".
    const int kind = top <= 3 ? top : top <= 10 ? 4 : 5;
    return "Events/prize_" + std::to_string(kind);
}
}

void LeaderboardElement::SetupData(BoardRows& board, const BoardRow& row, int top, int climbed) {
    shownOn = &board;
    rewards = row.rewards;
    textName->SetText(EscapeColorTags(row.isSelf ? PlayerPrefController::PlayerName.Get() : row.name));
    textScore->SetText(std::to_string(row.score));
    if (textTop) textTop->SetText(std::to_string(top));
    if (bg) bg->SetSprite(row.isSelf ? bgPlayer : bgNormal);
    if (ownSign) ownSign->SetActive(row.isSelf);
    gift->SetSprite(GiftOf(top));
    gift->Object().SetActive(!rewards.empty());
    // With `climbed` at 0 both arrows are hidden, which also clears an arrow left from an earlier
    // use of this place.
    if (arrowUp) arrowUp->SetActive(climbed > 0);
    if (arrowDown) arrowDown->SetActive(climbed < 0);
    ShowAvatar(row);
}

void LeaderboardElement::ShowAvatar(const BoardRow& row) const {
    if (row.isSelf) return SetAvatar::SetAvatarImage(avatar);
    // Text that is no number, or a number outside 1 to 14, falls back to picture 1, so "20" shows
    // "avatar_1". For "0" a picture is drawn anew at each setup.
    const auto number = ParseInt(row.avatar).value_or(1);
    const auto known = number == 0 ? Random::Range(1, 12) : number >= 1 && number <= avatars ? number : 1;
    SpriteController::ShowIcon(avatar, "avatar_" + std::to_string(known));
}

void LeaderboardElement::OnClickGift() { shownOn->ShowGift(gift->Object(), rewards); }
