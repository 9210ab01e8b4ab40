/*
 * Keeps a picture for each piece on the board and turns pointer input into moves. The handlers
 * convert the pointer position to a cell, let the board decide the move and the edition give the
 * gains, and only then does Show bring the map of pictures into line with the changed board. A
 * press sets dragging, and the first drag event adds hovered, which is how a drag is told from a
 * tap. Build has to run first because it sets the edition, and onSelect, onGains and onCollect
 * must be set because they are called without a test.
 */
#include "minigames/merge/MergeField.h"

#include "game/shell/popups/UIHolder.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/base/Clock.h"
#include "runtime/scene/Tweens.h"

REGISTER(MergePiece)
REGISTER(MergeField)

using namespace Merge;

namespace {
constexpr float flightSeconds = 0.5f, lifted = 1.15f;
// Hints wait for 3 seconds without a touch. Landings up to 0.1 seconds after the last sound stay
// silent.
constexpr double idleSeconds = 3, secondsBetweenSounds = 0.1;
}

// --- One piece ---

void MergePiece::Setup(const MergeEdition& edition, std::shared_ptr<EntityInfo> piece) {
    // The parameter is empty after the move, so everything below reads the member.
    info = std::move(piece);
    const std::string name = std::string(NameOfValue(info->Type())) + "_" + std::to_string(info->level);
    // A Main piece of level 3 in the farm edition gets the picture "MergeFarmEntity.png[Main_3]".
    avatar->SetSprite(edition.Rules().pieces + "[" + name + "]");
    textLevel->SetText(std::to_string(info->level));
    badge->SetActive(!info->IsBlock());
    const bool isLast = !info->IsBlock() && info->level >= edition.Pieces().LastLevel(info->Type());
    iconMaxLevel->SetActive(isLast);
    iconCover->SetActive(info->IsCovered());
    ShowBonus();
    selection->SetActive(false);
    fxCanMerge->SetActive(false);
    fxMerge->SetActive(false);
}

void MergePiece::ShowBonus() { fxBonus->SetActive(!info->storage.empty()); }

// Moves only the picture, because the piece may be moving to a cell.
void MergePiece::Nod() {
    if (!Tween::IsAnyRunning(&avatar->Object())) PunchScale(avatar->Object(), {0.1f, 0.1f}, 0.3f);
}

// A stopped animation can leave the piece at a size in between, so the scale is reset. The
// position stays as it is, and the caller has to set it.
void MergePiece::StandStill() {
    Tween::StopAll(&Object());
    Object().SetLocalScale(1);
}

void MergePiece::Burst() {
    // Switching the effect off first restarts it if it is still showing.
    fxMerge->SetActive(false);
    fxMerge->SetActive(true);
    PunchScale(Object(), {0.25f, 0.25f}, 0.3f);
}

// --- The field ---

void MergeField::Build(MergeEdition& ofEdition) {
    edition = &ofEdition;
    for (const auto& [cell, piece] : pieces) Destroy(piece->Object());
    pieces.clear();
    hintCells.clear();
    tapped.reset();
    selected.reset();
    dragging.reset();
    idleSince = Clock::GameSeconds();
    for (int x = 0; x < MergeGameData::size; ++x)
        for (int y = 0; y < MergeGameData::size; ++y)
            if (const auto piece = edition->Board().At({x, y})) Place({x, y}, piece);
}

Vector2 MergeField::PlaceOf(Vector2Int cell) const {
    // The board is centred on the origin: with 6 cells the middle is 2.5, so at a cell size of 88
    // column 0 lies at -220 and column 5 at 220.
    constexpr float middle = float(MergeGameData::size - 1) / 2;
    return Vector2{float(cell.x) - middle, float(cell.y) - middle} * cellSize;
}

// Returns the nearest cell; exactly between two cells, the even one.
Vector2Int MergeField::CellOf(Vector3 onScreen) const {
    // Undoes PlaceOf: at a cell size of 88, x = -130 gives -1.48 + 2.5 = 1.02, so column 1. The
    // result is not limited to the board, and x = 300 gives column 6.
    constexpr float middle = float(MergeGameData::size - 1) / 2;
    const Vector3 place = cells->World().ApplyInverse(onScreen);
    return {int(std::nearbyint(place.x / cellSize + middle)), int(std::nearbyint(place.y / cellSize + middle))};
}

Vector2Int MergeField::CellUnderPointer() const { return CellOf({Pointer::Position().x, Pointer::Position().y}); }

Handle<SceneObject> MergeField::PieceAt(Vector2Int cell) const {
    // Uses find because pieces[cell] would add an empty entry, and the loops over the map expect a
    // picture in each one.
    const auto found = pieces.find(cell);
    return found == pieces.end() ? Handle<SceneObject>() : &found->second->Object();
}

MergePiece& MergeField::Place(Vector2Int cell, const std::shared_ptr<EntityInfo>& info) {
    Remove(cell);
    const auto object = Instantiate(pieceTemplate, cells.Peek());
    object->SetAnchoredPosition(PlaceOf(cell));
    const auto piece = object->Get<MergePiece>();
    piece->Setup(*edition, info);
    pieces[cell] = piece;
    return *piece;
}

void MergeField::Remove(Vector2Int cell) {
    const auto found = pieces.find(cell);
    if (found == pieces.end()) return;
    Destroy(found->second->Object());
    pieces.erase(found);
}

void MergeField::SlideTo(Vector2Int cell, float seconds) {
    // The cell must already show a piece, since at() throws otherwise. Stopping the old animation
    // keeps two movements from competing and also undoes the enlargement of a drag.
    MergePiece& piece = *pieces.at(cell);
    piece.StandStill();
    MoveAnchoredTo(piece.Object(), PlaceOf(cell), seconds).Ease(EaseKind::OutQuad);
}

// The piece flies in an arc. Pieces that land at the same time play only one sound.
void MergeField::FlyIn(Vector2Int cell, Vector3 from) {
    MergePiece& piece = *pieces.at(cell);
    // The destination is read before the piece is moved away, so Place must have put it in its
    // cell already. The middle of the path is shifted left and up by 0.77 of a cell, scaled to
    // world units.
    const Vector3 to = piece.Object().Position();
    const float bulge = 0.77f * cellSize * cells->World().Scale().x;
    piece.Object().SetPosition(from);
    FollowPath(piece.Object(), {from, (from + to) * 0.5f + Vector3(-bulge, bulge), to}, flightSeconds, {}, PathShape::Curved)
        .Ease(EaseKind::OutCubic)
        .OnEnd([this, cell, &piece] {
            piece.Object().SetAnchoredPosition(PlaceOf(cell));  // in case the window was resized during the flight
            piece.Burst();
            // After a sound at 10.00, a landing at 10.05 is silent and does not extend the pause,
            // so one at 10.11 is heard again.
            if (Clock::GameSeconds() - lastArrival <= secondsBetweenSounds) return;
            lastArrival = Clock::GameSeconds();
            AudioManager::PlaySfx(spawnClip);
        });
}

bool MergeField::SpawnNextEntityInPool(const SceneObject& from) {
    const auto move = edition->Board().SpawnNextEntityInPool();
    if (!move) return false;
    const MergeEdition::Gains gains = edition->GiveGains(*move);
    Place(move->cell, edition->Board().At(move->cell));
    FlyIn(move->cell, from.Position());
    onGains(gains);
    return true;
}

// --- Showing the result of a move ---

void MergeField::Show(const Move& move, Vector2Int from) {
    const Board board = edition->Board();
    if (move.kind == Move::Swapped || move.kind == Move::Moved) {
        // For a move to an empty cell, pieces[move.cell] first creates an empty handle. The swap
        // leaves it under the old cell, where the next line erases it.
        std::swap(pieces[from], pieces[move.cell]);
        if (!pieces[from]) pieces.erase(from);
        else SlideTo(from);
        return SlideTo(move.cell);
    }
    if (move.kind == Move::Returned) return SlideTo(from);
    Remove(from);
    MergePiece& merged = Place(move.cell, board.At(move.cell));
    merged.Burst();
    // A new piece of level 2 plays the first clip, level 3 the second, and levels beyond the list
    // repeat the last one. The list needs at least one clip.
    const std::size_t clip = std::min(std::size_t(std::max(merged.Info()->level - 2, 0)), levelUpClips.size() - 1);
    AudioManager::PlaySfx(levelUpClips[clip]);
    for (const Move::Arrival& arrival : move.arrivals) {
        MergePiece& piece = Place(arrival.cell, arrival.piece);
        if (arrival.isFromBlock) piece.Burst();
        else FlyIn(arrival.cell, PieceAt(arrival.from)->Position());
    }
    // A merge can change what other pieces store, so the glow is renewed on the whole field.
    for (const auto& [cell, piece] : pieces) piece->ShowBonus();
}

// --- Input ---

void MergeField::OnPointerDown() {
    const Vector2Int cell = CellUnderPointer();
    const auto piece = edition->Board().At(cell);
    if (!piece || piece->IsBlock() || piece->IsCovered()) return;
    dragging = cell;
    // Pressing the same piece again keeps it as tapped, so that the click that follows can count
    // as the second tap.
    if (tapped != piece) tapped.reset();
    Choose(piece);
}

void MergeField::OnDrag(Vector2) {
    if (!dragging || !PieceAt(*dragging)) return;
    SceneObject& piece = *PieceAt(*dragging);
    // Runs only at the first drag event, to stop a slide or a hint that would pull the piece away
    // from the pointer.
    if (!hovered) {
        pieces[*dragging]->StandStill();
        pieces[*dragging]->Select(false);
    }
    piece.MoveToLast();
    piece.SetLocalScale(lifted);
    const Vector2 pointer = Pointer::Position();
    piece.SetPosition({pointer.x, pointer.y});
    const Vector2Int over = CellUnderPointer();
    // The glow is worked out again only when the pointer enters another cell.
    if (hovered == over) return;
    hovered = over;
    const auto target = edition->Board().At(over), dragged = edition->Board().At(*dragging);
    pieces[*dragging]->Glow(target && edition->Board().CanMerge(*target, *dragged));
}

void MergeField::OnPointerUp() {
    idleSince = Clock::GameSeconds();
    if (Pointer::WasCancelled()) return EndDrag();
    const auto from = std::exchange(dragging, std::nullopt);
    // A press without a drag ends here and is left to OnPointerClick.
    if (!from || !std::exchange(hovered, std::nullopt)) return;
    const Move move = edition->Board().Drop(*from, CellUnderPointer(), !isLesson || !isLesson());
    // The glow goes off before Show, because a merge destroys this picture.
    pieces[*from]->Glow(false);
    const MergeEdition::Gains gains = edition->GiveGains(move);
    Show(move, *from);
    // The dropped piece is selected but not tapped, so the next tap on it does not yet take its
    // rewards.
    tapped.reset();
    Choose(edition->Board().At(move.cell));
    onGains(gains);
    if (move.kind == Move::Merged) onLevelUp(*edition->Board().At(move.cell));
}

void MergeField::OnPointerClick() {
    const Vector2Int cell = CellUnderPointer();
    const auto piece = edition->Board().At(cell);
    if (!piece || piece->IsBlock()) return;
    // The exchange clears tapped in either case. After a second tap that yields nothing, the piece
    // therefore needs two more taps before Collect is tried again.
    if (piece != std::exchange(tapped, nullptr)) {
        AudioManager::PlaySfx(clickClip);
        pieces.at(cell)->Nod();
        tapped = piece;
        return Choose(piece);
    }
    const std::vector<RewardAny> taken = edition->Collect(cell);
    if (taken.empty()) return;
    Remove(cell);
    Choose(nullptr);
    onCollect(taken);
}

void MergeField::Choose(const std::shared_ptr<EntityInfo>& piece) {
    selected = piece;
    // Pieces are compared by identity, so two of the same kind and level are not both marked. A
    // null piece clears the selection.
    for (const auto& [cell, shown] : pieces) shown->Select(piece && shown->Info() == piece);
    onSelect();
}

void MergeField::EndDrag() {
    // The board does not change during a drag, so only the picture has to go back. A press that
    // never became a drag just clears dragging.
    if (const auto from = std::exchange(dragging, std::nullopt); from && PieceAt(*from) && std::exchange(hovered, std::nullopt)) {
        pieces[*from]->Glow(false);
        pieces[*from]->Select(true);
        PieceAt(*from)->SetLocalScale(1);
        PieceAt(*from)->SetAnchoredPosition(PlaceOf(*from));
    }
}

void MergeField::OnPause(bool) { EndDrag(); }
void MergeField::OnDisabled() { EndDrag(); }

// --- Hints ---

void MergeField::OnFrame() {
    const double now = Clock::GameSeconds();
    if (dragging && UIHolder::Instance()->GetPopupActive() > 0) EndDrag();
    if (Pointer::IsDown()) EndHint();
    if (Pointer::IsDown() || (isLesson && isLesson())) idleSince = now;
    if (now - idleSince < idleSeconds || !hintCells.empty()) return;
    // Restarting the wait here means that a board without a hint is searched every 3 seconds and
    // not in every frame.
    idleSince = now;
    ShowHint();
}

// The two pieces lean towards each other again and again, until the player touches the screen.
void MergeField::ShowHint() {
    constexpr float towards = 0.3f;
    const auto hint = edition->Board().FindHint();
    if (!hint) return;
    const auto lean = [&](Vector2Int cell, Vector2Int other) {
        const Vector2 home = PlaceOf(cell), way = PlaceOf(other) - home;
        // Dividing by the distance makes the lean equally long for near and far pairs: 0.3 * 88 =
        // 26.4 at a cell size of 88.
        MoveAnchoredTo(*PieceAt(cell), home + way * (towards * cellSize / std::hypot(way.x, way.y)), 0.5f)
            .Ease(EaseKind::InOutSine)
            .BackAndForth(std::numeric_limits<int>::max());
    };
    hintCells = {hint->first, hint->second};
    lean(hint->first, hint->second);
    lean(hint->second, hint->first);
}

void MergeField::EndHint() {
    // A piece that is being dragged is left out, because sliding it home would take it from the
    // pointer.
    for (const Vector2Int cell : std::exchange(hintCells, {}))
        if (PieceAt(cell) && !(hovered && dragging == cell)) SlideTo(cell, 0.2f);
}
