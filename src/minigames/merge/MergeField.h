// The board that one sees: pieces in their cells, of which one can be dragged onto another. A tap chooses a piece, a second one
// takes what it is worth. It shows what the edition has decided.
#pragma once

#include "minigames/merge/MergeEdition.h"
#include "runtime/base/Event.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Pointer.h"
#include "runtime/ui/Text.h"

// Template: minigames/merge/Piece.
class MergePiece : public Component {
public:
    void Setup(const MergeEdition& edition, std::shared_ptr<Merge::EntityInfo> info);
    const std::shared_ptr<Merge::EntityInfo>& Info() const { return info; }
    void Select(bool on) { selection->SetActive(on); }
    void Glow(bool on) { fxCanMerge->SetActive(on); }
    void ShowBonus();  // it glows while it holds pieces
    void Burst();
    void Nod();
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
    // Made from the record.
    void Build(MergeEdition& ofEdition);
    // The next piece flies in from there. False when there is no room, or none is left.
    bool SpawnNextEntityInPool(const SceneObject& from);
    const std::shared_ptr<Merge::EntityInfo>& Selected() const { return selected; }
    Handle<SceneObject> PieceAt(Vector2Int cell) const;
    // Shows a piece in a cell, in place of the one that is seen there.
    MergePiece& Place(Vector2Int cell, const std::shared_ptr<Merge::EntityInfo>& info);

    std::function<void()> onSelect;
    std::function<void(const MergeEdition::Gains&)> onGains;  // what the move has won, besides what one sees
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
    void SlideTo(Vector2Int cell, float seconds = 0.2f);
    void FlyIn(Vector2Int cell, Vector3 from);
    void Show(const Merge::Move& move, Vector2Int from);
    void LetGo();  // the dragged piece goes back to its cell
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
    std::shared_ptr<Merge::EntityInfo> tapped;  // the next tap takes it
    std::vector<Vector2Int> leaning;            // towards each other
    double idleSince = 0, lastArrival = 0;
    DESCRIBE(MergeField, Component, pieceTemplate, cells, levelUpClips, spawnClip, clickClip, cellSize)
};
