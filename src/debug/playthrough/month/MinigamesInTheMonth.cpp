// All editions of the minigames. Each is opened by its icon and played by taps. It must give a prize, and end.
#include "debug/playthrough/month/MinigamesInTheMonth.h"

#include "debug/playthrough/month/Month.h"
#include "game/save/GameUtils.h"
#include "game/save/events/DataWrapperMinigame.h"
#include "game/shell/popups/UIHolder.h"
#include "minigames/EditionRows.h"
#include "minigames/brickbreak/BrickBoard.h"
#include "minigames/eggminer/EggMineController.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/Lessons.h"
#include "minigames/merge/MergeBoard.h"
#include "minigames/smash/SmashBoard.h"
#include "runtime/app/ObjectQueries.h"

namespace {
struct Visits {
    int moves = 0, prizes = 0;
    std::set<std::int64_t> endTimes;  // a month may have two runs
};
std::map<std::string, Visits> seenRuns;

// --- One move of each game ---

std::string NextEgg(const SmashEdition& smash) { return smash.Tools() > 0 ? "Field/Egg" : ""; }

std::string NextBrick(const BrickEdition& brick) {
    const BrickBreak::BrickLevelInfo& wall = brick.Record().currentLevelState;
    if (brick.Tools() < 1) return "";
    for (const BrickBreak::EggInfo& egg : wall.eggsInLevel)
        if (!egg.isCollected && !egg.bricksOverlay.empty()) {
            const Vector2Int cell = egg.bricksOverlay.front();
            return "Wall/Brick_" + std::to_string(cell.x * wall.boardSize + cell.y);
        }
    return "";
}

// The tap arrives two frames after this check.
bool IsSomethingInLine(EggMineController& mine) {
    constexpr double untilTap = 0.2;
    constexpr float flight = 1.2f;
    EggsMiner::EggField field = mine.Field().Copy();
    return bool(EggsMiner::Shot(EggsMiner::Shot::AngleAt(Clock::GameSeconds() + untilTap)).Fly(field, flight));
}

Vector2 PlaceOfPiece(Vector2Int cell) { return ScreenPointOf(*Scenes::FindFirst<MergeField>()->PieceAt(cell)); }

// Merges two equal pieces, or puts the next piece on the board.
Routine MoveOnMergeBoard(Handle<MergeBoard> board) {
    if (const auto pair = board->GetMerge().Board().FindHint()) co_await Month::Drag(PlaceOfPiece(pair->first), PlaceOfPiece(pair->second));
    else co_await Month::Tap("Board/Spawn");
}

Routine Move(Handle<MinigameBoard> board) {
    if (const auto smash = dynamic_cast<SmashBoard*>(board.Peek())) co_await Month::Tap(NextEgg(smash->GetSmash()));
    else if (const auto brick = dynamic_cast<BrickBoard*>(board.Peek())) co_await Month::Tap(NextBrick(brick->GetBrick()));
    else if (const auto merge = dynamic_cast<MergeBoard*>(board.Peek())) co_await MoveOnMergeBoard(merge);
    else if (const auto mine = dynamic_cast<EggMineController*>(board.Peek())) {
        if (IsShown("Board/Start")) co_await Month::Tap("Board/Start");
        // During the lessons the field is empty, so the wait has a limit.
        constexpr double swing = 6.5;
        const double end = Clock::GameSeconds() + swing;
        co_await Until([mine = Handle(mine), end] { return !mine || IsSomethingInLine(*mine) || Clock::GameSeconds() > end; });
        if (!Month::ReadOn()) co_await Month::Tap("Board/Touch");
    }
}

bool HasMove(const MinigameBoard& board) {
    const auto merge = dynamic_cast<const MergeBoard*>(&board);
    if (merge && merge->GetMerge().Board().FindHint()) return true;
    return !board.GetEdition().IsWon() && board.GetEdition().ReadyCount() > 0;
}

// --- A visit ---

// Points count as a prize, because few objects in the egg mine contain one.
int PointsInMine(const Edition& edition) {
    const auto mine = dynamic_cast<const MinerEdition*>(&edition);
    return mine ? mine->Record().currentPoint : 0;
}

bool IsFree(const MinigameBoard& board) { return board.IsAtRest() && board.IsReady() && UIHolder::Instance()->GetPopupActive() == 0; }

bool IsBeingTaught() {
    const auto lessons = Scenes::FindFirst<LessonController>();
    return lessons && lessons->IsRunning();
}

Routine PlayFor(Handle<MinigameBoard> board, double seconds, Visits& seen) {
    for (const double end = Clock::GameSeconds() + seconds; board && Clock::GameSeconds() < end;) {
        const bool isPrize = IsShown("RewardUI/Tap");
        if (Month::ReadOn()) {
            seen.prizes += isPrize;
            co_await Month::AMoment();
        } else if (!IsFree(*board)) co_await NextFrame();
        else if (HasMove(*board)) {
            ++seen.moves;
            co_await Move(board);
        } else break;
    }
}

Routine PlayMinigame(std::string event) {
    constexpr double timeout = 10, secondsAVisit = 25;
    Edition& edition = Editions::Get(event);
    if (!edition.CanBePlayed()) co_return;
    Visits& seen = seenRuns[event];
    seen.endTimes.insert(edition.Record().endTime);
    co_await Month::Tap("LowerStrip/" + edition.Row().Title());
    const double end = Clock::GameSeconds() + timeout;
    co_await Until([end] { return MinigameBoard::Current() || Clock::GameSeconds() > end; });
    if (!MinigameBoard::Current()) co_return;
    const int points = PointsInMine(edition);
    co_await PlayFor(MinigameBoard::Current(), secondsAVisit, seen);
    seen.prizes += PointsInMine(edition) != points;
    co_await LeaveMinigame();
}

// The title of the start popup.
std::string NameOfRun(const std::string& event) {
    const Edition& edition = Editions::Get(event);
    return edition.CanBePlayed() ? GameUtils::GetTranslateText(TextKeyOf(edition, "name")) : "";
}

std::string MissingOfMinigame(const std::string& event) {
    const Visits& seen = seenRuns[event];
    const bool hasEnded =
        std::ranges::any_of(seen.endTimes, [&](std::int64_t end) { return DataWrapperMinigame::IsMinigameComplete(event, end); });
    if (seen.moves > 0 && seen.prizes > 0 && hasEnded) return "";
    return std::to_string(seen.moves) + " moves, " + std::to_string(seen.prizes) + " prizes" + (hasEnded ? "" : ", but no end");
}

std::vector<SimulatedFeature> MinigameFeatures() {
    std::vector<SimulatedFeature> features;
    for (const EditionRow& row : AllEditionRows())
        features.push_back(SimulatedFeature({.name = row.eventName,
                                             .visit = [event = row.eventName] { return PlayMinigame(event); },
                                             .missing = [event = row.eventName] { return MissingOfMinigame(event); },
                                             .news = [event = row.eventName] { return NameOfRun(event); }}));
    return features;
}

const std::vector<SimulatedFeature> minigameFeatures = MinigameFeatures();
}

Routine LeaveMinigame() {
    constexpr double timeout = 120;  // then `Month` reports that it is stuck
    const Handle<MinigameBoard> board = MinigameBoard::Current();
    for (const double end = Clock::GameSeconds() + timeout; board && Clock::GameSeconds() < end;) {
        if (Month::ReadOn()) co_await Month::AMoment();
        else if (IsBeingTaught() && IsFree(*board)) co_await Move(board);
        else if (board->IsAtRest()) co_await Month::Tap("Board/Close");
        else co_await NextFrame();
    }
}
