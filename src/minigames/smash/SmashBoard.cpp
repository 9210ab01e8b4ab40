/*
 * Draws the field of eggs and plays back the result of each tap. A tap goes through `OnClickEgg`
 * to the edition, which books the whole hit at once; `ShowHit` then animates it step by step and
 * hands over to `ShowFind` when the milestone is complete. Because the edition is ahead of the
 * screen meanwhile, `toolsNotShownYet` holds back tools that are won but not yet presented, and
 * `UpdateView` subtracts them. `InitializeEggs` rebuilds the field from the saved record, both at
 * the start and after a find.
 */
#include "minigames/smash/SmashBoard.h"

#include "game/core/Utils.h"
#include "game/rewards/ItemProp.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/MilestoneInfoUI.h"
#include "minigames/kit/OutOfHammerUI.h"
#include "minigames/kit/RewardUI.h"
#include "minigames/smash/SmashSaleUI.h"

REGISTER(SmashBoard)

namespace {
constexpr int flyingPictures = 20;
// Tint of the hidden item's icon while the current one is still to be found. `ShowFind` applies it
// again for the next milestone, but not after the last one.
constexpr Color notFoundYet{0.7f, 0.6f, 0.6f, 0.5f};

// Layouts that use only the inner cells are enlarged to fill the field.
float ScaleFor(const std::vector<Vector2Int>& places) {
    // Starts at 1, so a layout with a single egg in the middle is scaled like one that fills the
    // inner cells.
    int reach = 1;  // cells from the middle
    for (const Vector2Int place : places)
        reach = std::max({reach, std::abs(place.x - SmashRules::gridSize / 2), std::abs(place.y - SmashRules::gridSize / 2)});
    // The middle cell is 2 in a grid of 5. A place at (3, 1) is 1 cell away and allows 1.5; a
    // place at (0, 2) is 2 away, so the layout keeps scale 1.
    return reach > 1 ? 1 : 1.5f;
}

int ToolsIn(const std::vector<RewardAny>& rewards, const std::string& tool) {
    int count = 0;
    for (const RewardAny& reward : rewards)
        if (reward.id == tool) count += reward.count;
    return count;
}
}

void SmashBoard::OnCreated() {
    MinigameBoard::OnCreated();
    ApplyLook(Object(), GetEdition());
    const SmashRow& rules = GetSmash().Rules();
    *ItemProp::TargetTransformOverriden = {
        {"", HomeButton()}, {std::string(rules.theme.tool), btnHammer}, {std::string(rules.theme.hiddenItem), iconBunny}};
    *ItemProp::propCountOverriden = flyingPictures;
    // Keeps the tool counter and the plus icon in step with changes that don't come from a tap on
    // this board.
    GetEdition().onChange.Add(this, &SmashBoard::UpdateView);
}

// The order matters: the held-back tools are cleared before the counter is drawn, and the field
// comes before the bar because preparing it may start the next milestone and so change the level.
void SmashBoard::Rebuild() {
    toolsNotShownYet = 0;
    InitializeEggs();
    UpdateMilestone();
    UpdateView();
}

void SmashBoard::OnFirstFrame() {
    Rebuild();
    SmashSaleUI::ShowWhenDue(GetSmash());
}

// --- The field ---

void SmashBoard::InitializeEggs() {
    for (const auto& egg : eggs) Destroy(egg->Object());
    eggs.clear();
    SmashEdition& smash = GetSmash();
    // May start a new milestone, so eggs and positions are read only after this call.
    smash.PrepareField();
    // After the win the record still holds the eggs of the last field, and they are not drawn
    // again. The list stays empty, so `IsReady` returns false.
    if (smash.IsWon()) return;
    constexpr float middle = float(SmashRules::gridSize - 1) / 2;
    field->SetLocalScale(ScaleFor(smash.Positions()));
    for (std::size_t i = 0; i < smash.Record().currentEggs.size(); ++i) {
        // Eggs take places by their index in the record. If the record holds more eggs than the
        // layout has places, the surplus shares the last place: with 8 places, index 9 becomes 7.
        const Vector2Int place = smash.Positions()[std::min(i, smash.Positions().size() - 1)];
        const auto object = Instantiate(entityTemplate, field.Peek());
        ApplyLook(*object, smash);
        // The grid counts y downwards, the scene upwards. With the default spacing, cell (0, 0) is
        // (-2, 2) from the middle and lands at (-224, 216).
        object->SetAnchoredPosition(Vector2{float(place.x) - middle, middle - float(place.y)} * spacing);
        eggs.push_back(object->Get<SmashEntity>());
        eggs.back()->SetUp(smash, smash.Record().currentEggs[i]);
    }
}

void SmashBoard::OnClickEgg(SmashEntity& egg) {
    SmashEdition& smash = GetSmash();
    // A hit in progress, an open popup or a broken egg swallows the tap before a tool can be used.
    if (UIHolder::Instance()->GetPopupActive() > 0 || IsShowing() || egg.Level() < 1) return;
    if (smash.Tools() < 1) return OutOfHammerUI::Instance()->Show(smash, smash.Rules().hidesUnpayable);
    if (const auto hit = smash.Smash(egg.Id())) Show(ShowHit(&egg, *hit));
}

Routine SmashBoard::ShowHit(Handle<SmashEntity> egg, SmashEdition::HitResult hit) {
    // Counted first, because the milestone rewards are moved away at the end while this number is
    // still needed. A prize of 2 hammers holds back 2 until its popup is closed; hammers from the
    // milestone stay held back until `ShowFind` has shown them.
    const int fromMilestone = ToolsIn(hit.milestoneRewards, GetSmash().ToolId());
    toolsNotShownYet = fromMilestone + (hit.prize ? ToolsIn({*hit.prize}, GetSmash().ToolId()) : 0);
    UpdateView();
    egg->Hit();
    co_await Seconds(0.35);
    AudioManager::PlaySfx(hit.levelLeft > 0 && GetSmash().Rules().theme.hasStone ? stoneBreakClip : eggBreakClip);
    co_await Seconds(0.1);
    egg->HandleAfterSmash(GetSmash(), hit.levelLeft);
    if (hit.prize) egg->ShowPrize(*hit.prize, hit.hasFound);
    co_await Seconds(0.8);
    egg->EndHit();
    // The egg is only cracked, or broken and empty. Nothing was held back, so the counter is
    // already right.
    if (!hit.prize) co_return;
    co_await Seconds(0.2);
    egg->TurnIntoUI(field->Position());
    co_await Seconds(0.2);
    // The popup opens first and the picture in the field is hidden a moment later; only then does
    // the routine wait for the player to take the prize.
    Wait untilTaken = RewardUI::Show(GetEdition(), {*hit.prize});
    co_await Seconds(0.2);
    egg->HidePrize();
    co_await untilTaken;
    toolsNotShownYet = fromMilestone;
    UpdateView();
    if (hit.hasFound) co_await ShowFind(std::move(hit.milestoneRewards));
}

// --- Milestones ---

Routine SmashBoard::ShowFind(std::vector<RewardAny> rewards) {
    co_await Until([] { return UIHolder::Instance()->GetPopupActive() == 0; });
    co_await Seconds(0.2);
    iconBunny->Get<Image>()->SetColor({});
    co_await Seconds(0.3);
    // The edition moved to the next milestone at the tap, so the callback only has to draw the new
    // field and bar.
    co_await ShowMilestone(rewards, [this] {
        InitializeEggs();
        UpdateMilestone();
    });
    toolsNotShownYet = 0;
    UpdateView();
    if (!GetEdition().IsWon()) co_return iconBunny->Get<Image>()->SetColor(notFoundYet);
    co_await ShowVictory({GetSmash().Rules().finalDecoration, 1, true});
}

void SmashBoard::UpdateMilestone() { sliderProgress->Show(GetSmash().Record().level, GetSmash().Rules().theme.milestones); }

// --- Counters and buttons ---

void SmashBoard::UpdateView() {
    const SmashEdition& smash = GetSmash();
    // With 5 tools owned and 2 held back the counter shows x3.
    const int tools = std::max(smash.Tools() - toolsNotShownYet, 0);
    textHammerCount->SetText("x" + std::to_string(tools));
    plusIcon->SetActive(tools < 1 && smash.CanBePlayed());
}

void SmashBoard::OnClickGetMoreHammer() {
    SmashEdition& smash = GetSmash();
    // Checks the tools really owned, not the number shown, so nothing is offered while won tools
    // are merely held back.
    if (smash.Tools() < 1 && smash.CanBePlayed() && !IsShowing()) OutOfHammerUI::Instance()->Show(smash, smash.Rules().hidesUnpayable);
}

void SmashBoard::OnClickMilestoneInfo() {
    if (IsShowing()) return;
    MilestoneInfoUI::Instance()->Show(GetEdition(), GetSmash().MilestoneRewards(), std::size_t(GetSmash().Record().level),
                                      GetSmash().Rules().hidesDone);
}

void SmashBoard::OnClickMilestoneIcon() {
    const auto rewards = GetSmash().MilestoneRewards();
    // The level is also the index of the milestone being played. After the win it equals the
    // number of milestones, so it is limited to the last entry: 40 becomes 39.
    const std::vector<RewardAny>& next = rewards[std::min(std::size_t(GetSmash().Record().level), rewards.size() - 1)];
    popupGiftInfo->Init(std::vector<CountObject>(next.begin(), next.end()));
}

void SmashBoard::OnClickFinalReward() { popupDecorInfo->Init(std::vector<CountObject>{{GetSmash().Rules().finalDecoration, 1}}); }

void SmashBoard::OnClickSale() {
    if (!IsShowing()) SmashSaleUI::Instance()->Show(GetSmash());
}

void SmashBoard::AutoShowSale() { SmashSaleUI::AutoShow(GetSmash()); }

// --- Lessons ---

Handle<SceneObject> SmashBoard::EggToShow() const {
    const auto egg = std::ranges::find_if(eggs, [](const auto& one) { return one && one->Level() > 0; });
    return egg == eggs.end() ? Handle<SceneObject>() : &(*egg)->Object();
}

void SmashBoard::OnClickSmash() {
    // Goes through `OnClickEgg`, so a lesson uses a tool and obeys the same conditions as a tap.
    if (const auto egg = EggToShow()) OnClickEgg(*egg->Get<SmashEntity>());
}

// --- The end ---

// The board stays open while the player has hammers left.
void SmashBoard::OnEndShown() {
    if (GetSmash().Tools() < 1 || GetSmash().Rules().endsAtOnce) OnClickClose();
}
