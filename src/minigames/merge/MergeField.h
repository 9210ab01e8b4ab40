// Shows the pieces in their cells and handles the input. A piece can be dragged onto another one. A tap selects a piece, and a second tap
// takes its rewards. The edition applies the rules.
#pragma once

#include "minigames/merge/MergeEdition.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Pointer.h"
#include "runtime/ui/Text.h"

// Shows one piece. Template: minigames/merge/Piece.
class MergePiece : public Component {
public:
    void Setup(const MergeEdition& edition, std::shared_ptr<Merge::EntityInfo> info);
    const std::shared_ptr<Merge::EntityInfo>& Info() const { return info; }
    void Select(bool on) { selection->SetActive(on); }
    void Glow(bool on) { fxCanMerge->SetActive(on); }
    void ShowBonus();  // glows while it stores other pieces
    void Burst();      // after a merge or a landing
    void Nod();        // after a tap
    void StandStill();

private:
    Handle<Image> avatar;
    Handle<Text> textLevel;
    Handle<SceneObject> selection, fxCanMerge, fxMerge, iconMaxLevel, iconCover, badge, fxBonus;
    std::shared_ptr<Merge::EntityInfo> info;
    DESCRIBE(MergePiece, Component, avatar, textLevel, selection, fxCanMerge, fxMerge, iconMaxLevel, iconCover, badge, fxBonus)
};

class MergeField : public Component, public IPointerTarget {
public:
    // Rebuilds the field from the record.
    void Build(MergeEdition& ofEdition);
    // Takes the next piece from the pool, which flies in from `from`. Returns false if there is no piece or no room.
    bool SpawnNextEntityInPool(const SceneObject& from);
    const std::shared_ptr<Merge::EntityInfo>& Selected() const { return selected; }
    Handle<SceneObject> PieceAt(Vector2Int cell) const;
    // Shows a piece in a cell, and removes the one that was shown there.
    MergePiece& Place(Vector2Int cell, const std::shared_ptr<Merge::EntityInfo>& info);

    std::function<void()> onSelect;
    std::function<void(const MergeEdition::Gains&)> onGains;  // called with the rewards of every move
    std::function<void(const std::vector<RewardAny>&)> onCollect;
    std::function<bool()> isLesson;
    Event<const Merge::EntityInfo&> onLevelUp;  // after every merge

    bool TakesDrags() const override { return true; }
    void OnPointerDown() override;
    void OnPointerUp() override;
    void OnPointerClick() override;
    void OnDrag(Vector2 pixels) override;
    void OnFrame() override;
    void OnPause(bool paused) override;
    void OnDisabled() override;

private:
    Vector2 PlaceOf(Vector2Int cell) const;
    Vector2Int CellOf(Vector3 onScreen) const;
    Vector2Int CellUnderPointer() const;
    void Remove(Vector2Int cell);
    void SlideTo(Vector2Int cell, float seconds = 0.3f);
    void FlyIn(Vector2Int cell, Vector3 from);
    void Show(const Merge::Move& move, Vector2Int from);
    void EndDrag();  // returns the dragged piece to its cell
    void Choose(const std::shared_ptr<Merge::EntityInfo>& piece);
    void ShowHint();
    void EndHint();

    Template pieceTemplate;
    Handle<SceneObject> cells;
    std::vector<Sound> levelUpClips;
    Sound spawnClip, clickClip;
    float cellSize = 88;
    Handle<MergeEdition> edition;
    std::map<Vector2Int, Handle<MergePiece>> pieces;
    std::optional<Vector2Int> dragging, hovered;
    std::shared_ptr<Merge::EntityInfo> selected;
    std::shared_ptr<Merge::EntityInfo> tapped;  // a second tap takes its rewards
    std::vector<Vector2Int> hintCells;          // cells of the current hint
    double idleSince = 0, lastArrival = 0;
    DESCRIBE(MergeField, Component, pieceTemplate, cells, levelUpClips, spawnClip, clickClip, cellSize)
};
