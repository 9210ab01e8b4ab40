/*
 * Fills a bubble with one slot per reward and shows it when the last icon has arrived. Each Init
 * takes a new number from `filling`, which the icon callbacks compare, so that late icons of an
 * earlier call change neither the pictures nor the count.
 */
#include "game/rewards/PopupGiftInfo.h"

#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

REGISTER(PopupGiftInfo)

namespace {
// 2 and 5 give "2 - 5"; 3 and 3 give just "3".
std::string AmountOf(const RangeCountObject& reward) {
    const std::string most = std::to_string(reward.maxCount);
    return reward.minCount == reward.maxCount ? most : std::to_string(reward.minCount) + " - " + most;
}
}

void PopupGiftInfo::Init(const std::vector<CountObject>& rewards, bool activateWhenDone) {
    std::vector<RangeCountObject> ranges;
    // Fixed amounts become ranges with equal ends, so that both kinds of reward are shown by the
    // same code.
    for (const CountObject& reward : rewards) ranges.emplace_back(reward.id, reward.count, reward.count);
    Init(ranges, activateWhenDone);
}

void PopupGiftInfo::Init(const std::vector<RangeCountObject>& rewards, bool activateWhenDone) {
    // Hidden until the icons are there. With an empty list no callback comes, so the bubble stays
    // hidden.
    Object().SetActive(false);
    ++filling;
    // Set to the full number before the first request, so that even an icon delivered at once is
    // counted correctly.
    iconsMissing = rewards.size();
    SceneObject& row = *slot->Parent();
    while (row.Children().size() < rewards.size()) Instantiate(*slot, &row);
    for (std::size_t i = 0; i < row.Children().size(); ++i) {
        SceneObject& shown = row.Child(i);
        // Slots left from a longer list are hidden and kept for later calls.
        shown.SetActive(i < rewards.size());
        if (i >= rewards.size()) continue;
        shown.GetInChildren<Text>(true)->SetText(beforeCount + AmountOf(rewards[i]));
        SpriteController::GetIconSprite(rewards[i].id, [self = Handle<PopupGiftInfo>(this), icon = shown.GetInChildren<Image>(true),
                                                        asked = filling, activateWhenDone](Sprite sprite) {
            if (!self || self->filling != asked) return;
            icon->SetSprite(sprite);
            if (--self->iconsMissing == 0) self->Object().SetActive(activateWhenDone);
        });
    }
}

void PopupGiftInfo::Arrange() {
    constexpr float titleBelowTop = 24;
    InfoBubble::Arrange();
    // Needs the board as InfoBubble::Arrange has left it. On a board 200 high, the title is placed
    // 176 above the rectangle's position.
    title->SetAnchoredPosition(board->GetRect().position + Vector2{0, board->Size().y - titleBelowTop});
}
