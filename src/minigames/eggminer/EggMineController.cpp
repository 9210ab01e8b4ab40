/*
 * Turns taps into shots and plays back what each shot has won. ClickDown pays a hook and releases
 * the claw, the touch books the catch with Claim, and the claw's arrival starts ShowCatch. Between
 * the touch and the end of ShowCatch the record is ahead of the screen, so `level`, `points` and
 * `hooksNotShownYet` hold what the player has seen so far. Rebuild and LoadLevel bring both
 * together again.
 */
#include "minigames/eggminer/EggMineController.h"

#include "game/rewards/ItemProp.h"
#include "game/shell/popups/UIHolder.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/MilestoneInfoUI.h"
#include "minigames/kit/OutOfHammerUI.h"
#include "minigames/kit/SaleUI.h"
#include "runtime/ui/Button.h"

REGISTER(EggMineController)

using namespace EggsMiner;

namespace {
constexpr const char* starId = "ic_star";
constexpr int starsAtOnce = 20;
constexpr float barSeconds = 1, pointSeconds = 2;

// Counts the hooks from the prize and from the level rewards: a prize of 2 hooks and a level
// reward of 3 give 5.
int HooksIn(const MinerEdition::Catch& won) {
    int hooks = won.reward && won.reward->id == hookId ? won.reward->count : 0;
    for (const RewardAny& reward : won.levelRewards)
        if (reward.id == hookId) hooks += reward.count;
    return hooks;
}
}

void EggMineController::OnCreated() {
    MinigameBoard::OnCreated();
    ApplyLook(Object(), GetEdition());
    *ItemProp::TargetTransformOverriden = {{"", HomeButton()}, {std::string(hookId), btnHook}, {starId, levelIcon}};
    *ItemProp::propCountOverriden = starsAtOnce;
    expGroup->SetAlpha(0);
    GetEdition().onChange.Add(this, &EggMineController::UpdateView);
    // The order matters: Claim has already added the hooks to the record, so `hooksNotShownYet`
    // must be set before UpdateView, or the counter would give away the prize while the claw is
    // still on its way up.
    claw->onTouch = [this](const std::shared_ptr<Egg>& egg) {
        caught = GetMiner().Claim(levelController->Field(), egg);
        hooksNotShownYet = HooksIn(caught);
        UpdateView();
    };
    claw->onArrived = [this] { Show(ShowCatch(caught)); };
}

void EggMineController::OnFirstFrame() {
    Rebuild();
    if (GetMiner().Sale().TakeFirstShow()) SaleUI::Instance()->Show(GetMiner(), GetMiner().Sale(), true);
}

void EggMineController::Rebuild() {
    // Until the lesson is completed the board gets an empty field; a player above level 1 counts
    // as taught.
    const bool isTaught = GetEdition().Record().IsTutorialCompleted(GetEdition().Row().lesson) || IsBeyondLessons();
    LoadLevel(isTaught ? GetMiner().RemainingField() : EggField());
}

void EggMineController::LoadLevel(EggField field) {
    claw->ResetClaw();
    // Has to read the field before the next line moves it away.
    buttonStart->SetActive(!claw->isPlayGame && !field.IsEmpty());
    levelController->LoadLevel(std::move(field));
    // After a victory the record stands at level 21, so the display stays at 20.
    level = std::min(GetMiner().Record().level, levels);
    points = GetMiner().Record().currentPoint;
    levelTxt->SetText(std::to_string(level));
    progressPoint->Show(points, GetMiner().PointTarget(level));
    UpdateView();
}

// --- The game ---

void EggMineController::OnStartGame() {
    claw->isPlayGame = true;
    buttonStart->SetActive(false);
}

void EggMineController::ClickDown() {
    constexpr double doubleTapSeconds = 0.5;  // after a click on a button, so that a double tap there does not shoot
    if (Button::WasAnyClicked(doubleTapSeconds)) return;
    if (!claw->isPlayGame || IsShowing() || IsLeaving() || GetMiner().IsWon() || UIHolder::Instance()->GetPopupActive() > 0) return;
    if (popupGiftInfo->IsActive()) return;  // the tap only closes the popup
    // After the end of the run, OutOfHammerUI leaves the board, so it has to wait until the claw has brought back the last catch.
    if (GetMiner().Tools() < 1 && (claw->IsResting() || GetMiner().CanBePlayed())) return OutOfHammerUI::Instance()->Show(GetMiner());
    // UseHook comes last because it spends the hook: a tap while the claw is out or the field is
    // empty must cost nothing.
    if (claw->IsResting() && !levelController->Field().IsEmpty() && GetMiner().UseHook()) claw->Shoot();
}

// The catch is passed by value, so this routine keeps its own copy across the waits, whatever
// happens to `caught` meanwhile.
Routine EggMineController::ShowCatch(MinerEdition::Catch won) {
    if (won.points > 0) Updatepoint(won.points);
    if (won.reward) co_await RewardUI::Show(GetEdition(), {*won.reward});
    if (won.levelDone > 0) {
        // Lets the bar, which needs one second, reach its end before the field disappears.
        co_await Seconds(barSeconds + 0.2);
        levelController->ClearLevel();
        co_await ShowMilestone(won.levelRewards);
    }
    // From here on the counter includes the new hooks. With 4 hooks in the record, 3 of them just
    // won, it showed x1 until now.
    hooksNotShownYet = 0;
    UpdateView();
    // The last level ends in the victory and loads no further field. Otherwise an empty field,
    // cleared after a finished level or emptied by the last catch, is loaded again.
    if (won.levelDone == levels) co_await ShowVictory({GetMiner().FinalDecoration(), 1, true});
    else if (levelController->Field().IsEmpty()) Rebuild();
}

void EggMineController::Updatepoint(int won) {
    textExp->SetText("+" + std::to_string(won));
    expGroup->SetAlpha(1);
    expGroup->FadeTo(0, pointSeconds).Ease(EaseKind::InQuad);
    ItemProp::SpawnTo(*levelIcon, {starId, won}, ItemProp::OnScreen(*expGroup->Object().Find("Star")));
    // Uses the level on the screen, because Claim may already have moved the record to the next
    // one.
    const int target = GetMiner().PointTarget(level);
    // Stops at the target: 90 points plus 30 with a target of 100 show 100.
    points = std::min(points + won, target);
    progressPoint->MoveTo(points, target, barSeconds);
}

// --- Hooks, levels and sale ---

void EggMineController::UpdateView() {
    const int hooks = std::max(GetMiner().Tools() - hooksNotShownYet, 0);
    extraHookTxt->SetText("x" + std::to_string(hooks));
    plusIcon->SetActive(hooks < 1 && GetMiner().CanBePlayed());
}

void EggMineController::OnClickGetMoreHook() {
    // While won hooks are still hidden, the counter can show x0 although there are hooks, so the
    // offer has to wait.
    const bool isBusy = IsShowing() || IsLeaving() || hooksNotShownYet > 0;
    if (!isBusy && GetMiner().CanBePlayed()) OutOfHammerUI::Instance()->Show(GetMiner());
}

void EggMineController::OnClickLevels() {
    if (IsShowing()) return;
    std::vector<std::vector<RewardAny>> all;
    for (int one = 1; one <= levels; ++one) all.push_back(GetMiner().RewardsOf(one));
    // Levels count from 1 and the list from 0, so level 3 is passed as index 2.
    MilestoneInfoUI::Instance()->Show(GetEdition(), all, std::size_t(level) - 1, true);
}

void EggMineController::OnClickChest() {
    const std::vector<RewardAny>& rewards = GetMiner().RewardsOf(level);
    popupGiftInfo->Init(std::vector<CountObject>(rewards.begin(), rewards.end()));
}

void EggMineController::OnClickSaleIcon() {
    if (!IsShowing() && GetMiner().Sale().IsActive()) SaleUI::Instance()->Show(GetMiner(), GetMiner().Sale(), false);
}

void EggMineController::AutoShowSale() {
    if (GetMiner().Sale().TakeAutoShow()) SaleUI::Instance()->Show(GetMiner(), GetMiner().Sale(), true);
}
