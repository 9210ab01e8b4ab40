#include "minigames/brickbreak/BrickBoard.h"

#include "game/rewards/ItemProp.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/MilestoneInfoUI.h"
#include "minigames/kit/OutOfHammerUI.h"
#include "minigames/kit/RewardUI.h"
#include "minigames/kit/SaleUI.h"
#include "runtime/scene/Tweens.h"

REGISTER(BrickBoard)

using namespace BrickBreak;

namespace {
constexpr float cellSize = 100;  // in the templates; the wall as a whole is scaled
constexpr float largestCell = 112, largestWall = 496;
constexpr double swingSeconds = 0.4;
constexpr float sparkSeconds = 0.1f, barSeconds = 0.2f;
}

void BrickBoard::OnCreated() {
    MinigameBoard::OnCreated();
    ApplyLook(Object(), GetEdition());
    *ItemProp::TargetTransformOverriden = {{"", HomeButton()}, {std::string(hammer), btnHammer}};
    GetEdition().onChange.Add(this, &BrickBoard::UpdateView);
}

void BrickBoard::OnFirstFrame() {
    Rebuild();
    if (GetBrick().Sale().TakeFirstShow()) SaleUI::Instance()->Show(GetBrick(), GetBrick().Sale(), true);
}

void BrickBoard::Rebuild() {
    BuildWall();
    UpdateView();
}

// --- The wall ---

void BrickBoard::BuildWall() {
    BrickEdition& brick = GetBrick();
    ClearWall();
    if (const auto finished = brick.PrepareWall()) return Show(FinishLevel(*finished));
    levelProgress->Show(brick.Record().currentLevel - 1, lastLevel);
    if (brick.IsWon()) return;

    const BrickLevelInfo& state = brick.Record().currentLevelState;
    const LevelBrickConfig& text = brick.LevelOf(state.level);
    const auto placeOf = [&](Vector3 position) {
        const Vector2 fromMiddle = position.XY() - text.board.boardOriginPos.XY() - Vector2{pitch, pitch} * (float(state.boardSize) / 2);
        return fromMiddle * (cellSize / pitch);
    };
    wall->SetLocalScale(std::min(largestCell, largestWall / float(state.boardSize)) / cellSize);
    for (const EggInfo& egg : state.eggsInLevel) {
        if (egg.isCollected) continue;
        const EggEntityConfig& config = *std::ranges::find(text.eggs, egg.id, &EggEntityConfig::id);
        AddEgg(egg, config.rotation, placeOf(config.position));
    }
    for (const BrickInfo& info : state.bricksInBoard)
        if (info.state >= 1) AddBrick(info, placeOf(GetWorldPosition(info.position, text.board.boardOriginPos)));
    eggCollection->Init(state.eggsInLevel);
    rocketProgress->Show(brick.Charge(), brick.RocketsOf(state.level).blockPerFullProgress);
    spawnEffect->SetActive(false);
    spawnEffect->SetActive(true);
    isBuilt = true;
}

void BrickBoard::ClearWall() {
    for (const auto& brick : bricks)
        if (brick) Destroy(brick->Object());
    for (const auto& [id, egg] : eggs)
        if (egg) Destroy(*egg);
    bricks.clear();
    eggs.clear();
}

void BrickBoard::AddEgg(const EggInfo& egg, int rotation, Vector2 place) {
    const auto object = Instantiate(eggTemplate, wall.Peek());
    object->SetAnchoredPosition(place);
    object->SetLocalAngle(GetZRotation(EggRotationEnum(rotation)));
    const Vector2Int cells = SizeOfEgg(egg.level);
    object->SetSize(Vector2{float(cells.x), float(cells.y)} * cellSize);
    object->Get<Image>()->SetSprite("BrickBreakEntity.png[Egg_" + std::to_string(egg.level) + "]");
    eggs[egg.id] = object;
}

void BrickBoard::AddBrick(const BrickInfo& brick, Vector2 place) {
    const auto object = Instantiate(brickTemplate, wall.Peek());
    object->name = "Brick_" + std::to_string(brick.position.x * GetBrick().Record().currentLevelState.boardSize + brick.position.y);
    object->SetAnchoredPosition(place);
    bricks.push_back(object->Get<BrickEntity>());
    bricks.back()->Setup(brick.position, brick.state);
}

Handle<BrickEntity> BrickBoard::BrickAt(Vector2Int cell) const {
    const auto brick = std::ranges::find_if(bricks, [&](const auto& one) { return one && one->Cell() == cell; });
    return brick == bricks.end() ? Handle<BrickEntity>() : *brick;
}

// Hammers can be bought even while a move is being shown.
void BrickBoard::OnClickBrick(BrickEntity& brick) {
    if (UIHolder::Instance()->GetPopupActive() > 0 || IsLeaving()) return;
    if (GetBrick().Tools() < 1) OutOfHammerUI::Instance()->Show(GetBrick());
    else Strike(brick.Cell(), false);
}

void BrickBoard::BreakBrick(int index) {
    const int size = GetBrick().Record().currentLevelState.boardSize;
    if (size > 0) Strike({index / size, index % size}, true);
}

void BrickBoard::Strike(Vector2Int cell, bool isLesson) {
    if (IsShowing()) {
        if (cell != struck) next = cell;
        return;
    }
    if (const auto move = GetBrick().Strike(cell, isLesson)) Show(ShowMoves(*move));
}

// --- Showing the result of a tap ---

// Of the taps during the animation, the last one is kept and played next, unless the level ends or rockets have changed the wall.
Routine BrickBoard::ShowMoves(BrickEdition::Move first) {
    for (std::optional move = first; move; move = next ? GetBrick().Strike(*next) : std::nullopt) {
        struck = move->hits.front().cell;
        next.reset();
        co_await ShowMove(*move);
        if (move->finishedLevel > 0) co_return;
        if (move->HasLaunch()) next.reset();
    }
}

Routine BrickBoard::ShowMove(BrickEdition::Move move) {
    toolsNotShownYet = 0;
    for (const RewardAny& reward : move.rewards)
        if (reward.id == hammer) toolsNotShownYet += reward.count;
    UpdateView();
    const int shownLevel = move.finishedLevel > 0 ? move.finishedLevel : GetBrick().Record().currentLevel;
    const int full = GetBrick().RocketsOf(shownLevel).blockPerFullProgress;
    const auto brick = BrickAt(move.hits.front().cell);
    if (brick) brick->PlayAnimHit();
    co_await RealSeconds(swingSeconds);
    if (brick) {
        fxStackRocket->SetActive(true);
        fxStackRocket->SetPosition(brick->Object().Position());
        MoveTo(*fxStackRocket, rocket->Position(), sparkSeconds).OnEnd([this] { fxStackRocket->SetActive(false); });
    }
    ShowHit(move.hits.front());
    rocketProgress->MoveTo(move.charge, full, barSeconds);
    rocketAnim->Play("Effect");
    rocketAnim->Queue("Idle", true);
    if (move.HasLaunch()) co_await ShowLaunch(std::vector(move.hits.begin() + 1, move.hits.end()), full);
    if (move.finishedLevel > 0) co_await FinishLevel(std::move(move));
}

Routine BrickBoard::ShowLaunch(std::vector<BrickEdition::Hit> hits, int fullBar) {
    constexpr double warning = 0.3, untilHit = 0.837, untilNext = 0.063;
    constexpr float flight = 0.8f, arc = 60;
    rocketAnim->Play("FullEnergy", true);
    co_await Seconds(warning);
    for (const BrickEdition::Hit& hit : hits) {
        const auto flying = Instantiate(rocketTemplate, &Object());
        flying->SetPosition(rocket->Position());
        AudioManager::PlaySfx(moveClip);
        if (const auto target = BrickAt(hit.cell)) {
            const Vector3 way = target->Object().Position() - rocket->Position();
            constexpr float pictureAngle = 45, half = 180;
            flying->SetLocalAngle(std::atan2(way.y, way.x) * half / std::numbers::pi_v<float> - pictureAngle);
            JumpTo(*flying, target->Object().Position(), arc, 1, flight).Ease(EaseKind::InQuad);
        }
        co_await Seconds(untilHit);
        if (flying) Destroy(*flying);
        rocketProgress->MoveTo(0, fullBar, sparkSeconds);
        ShowHit(hit);
        co_await Seconds(untilNext);
    }
    rocketAnim->Play("Idle", true);
}

void BrickBoard::ShowHit(const BrickEdition::Hit& hit) {
    AudioManager::PlaySfx(hit.stateLeft > 0 ? hitClip : brokenClip);
    if (const auto brick = BrickAt(hit.cell)) brick->Show(hit.stateLeft);
    for (const EggInfo& egg : hit.freed) {
        npcAnim->Play("Kiss");
        npcAnim->Queue("Idle", true);
        if (const auto shown = eggs[egg.id]) eggCollection->PlayAnimHarvestEgg(egg, *shown);
    }
}

// --- End of a level ---

Routine BrickBoard::FinishLevel(BrickEdition::Move move) {
    constexpr double untilLevelUp = 1, untilFinalReward = 0.8, untilNextWall = 1;
    co_await Seconds(untilLevelUp);
    levelProgress->MoveTo(move.finishedLevel, lastLevel);
    npcAnim->Play("Idle2", true);
    co_await ShowMilestone(move.rewards);
    toolsNotShownYet = 0;
    UpdateView();
    co_await Seconds(GetBrick().IsWon() ? untilFinalReward : untilNextWall);
    npcAnim->Play("Idle", true);
    if (!GetBrick().IsWon()) co_return BuildWall();
    co_await ShowVictory(GetBrick().FinalReward());
}

// --- Hammers, milestones and sale ---

void BrickBoard::UpdateView() {
    const int hammers = std::max(GetBrick().Tools() - toolsNotShownYet, 0);
    hammerText->SetText("x" + std::to_string(hammers));
    objPlus->SetActive(hammers < 1 && GetBrick().CanBePlayed());
    iconSale->SetActive(GetBrick().Sale().IsActive());
}

void BrickBoard::OnClickBuyHammer() {
    if (GetBrick().Tools() < 1 && GetBrick().CanBePlayed()) OutOfHammerUI::Instance()->Show(GetBrick());
}

void BrickBoard::OnClickMilestoneInfo() {
    if (IsShowing()) return;
    MilestoneInfoUI::Instance()->Show(GetEdition(), GetBrick().MilestoneRewards(), std::size_t(GetBrick().Record().currentLevel) - 1);
}

void BrickBoard::OnClickGiftInfo() {
    if (IsShowing()) return;
    const auto rewards = GetBrick().MilestoneRewards();
    const auto& next = rewards[std::min(std::size_t(GetBrick().Record().currentLevel), rewards.size()) - 1];
    popupGiftInfo->Init(std::vector<CountObject>(next.begin(), next.end()));
}

void BrickBoard::OnClickSale() {
    if (GetBrick().Sale().IsActive()) SaleUI::Instance()->Show(GetBrick(), GetBrick().Sale(), false);
}

void BrickBoard::AutoShowSale() {
    if (GetBrick().Sale().TakeAutoShow()) SaleUI::Instance()->Show(GetBrick(), GetBrick().Sale(), true);
}

// --- The end ---

// The board stays open while the player has hammers left.
void BrickBoard::OnEndShown() {
    if (GetBrick().Tools() < 1) OnClickClose();
}
