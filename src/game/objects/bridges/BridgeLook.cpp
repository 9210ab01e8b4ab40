/*
 * Builds the broken and the whole version under two parents and shows one of them at a time.
 * `Build` fixes the direction in `isMirrored` first, because `BuildCell` and `AddPart` read it. It
 * adds cells in order of distance from the entrance, and `PlayRepair` relies on that order of
 * children to let the parts fall one after another.
 */
#include "game/objects/bridges/BridgeLook.h"

#include "game/island/IsometricPathFinding.h"
#include "game/island/PlaceObject.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/drawing/Tilemap.h"
#include "runtime/scene/Tweens.h"

REGISTER(BridgeLook)

void BridgeLook::Build(const GridBound& deckArea, Vector2Int entrance) {
    isMirrored = deckArea.size.y > deckArea.size.x;
    const std::vector<Vector2Int> cells = IsometricPathFinding::SortBoundByCenterDistance(deckArea.AllPositionsWithin(), entrance);
    for (const Vector2Int cell : cells) BuildCell(deckArea, cell);
    // The sign takes its coordinate along the bridge from the cell nearest to the entrance and the
    // other from the deck's middle, so an even width centres it too. The deck needs at least one
    // cell.
    const Vector2 middle = deckArea.Center(), first = WorldToCells(CellCenterToWorld(cells.front()));
    sign->SetPosition(CellToWorld(isMirrored ? Vector2{middle.x, first.y} : Vector2{first.x, middle.y}));
}

void BridgeLook::BuildCell(const GridBound& deckArea, Vector2Int cell) {
    const auto turned = [this](Vector2Int value) { return isMirrored ? Vector2Int{value.y, value.x} : value; };
    const auto [along, across] = turned(cell - deckArea.position);
    // Swapping the axes lets one set of rules serve both directions: a deck of size {2, 5} has
    // length 5 and width 2.
    const auto [length, width] = turned(deckArea.size);
    const Vector2 middle = WorldToCells(CellCenterToWorld(cell)), toEdge = isMirrored ? Vector2{0.5f, 0} : Vector2{0, 0.5f};

    AddPart(*unlockedSprite, deck, middle);
    AddPart(*lockedSprite, along == 0 || along == length - 1 ? brokenDeck : wreckage, middle);
    for (const float side : {-1.0f, 1.0f}) {
        // Only the outer rows get rails. At width 1, `across` is 0 for both sides, so the cell
        // gets two.
        if (across != (side < 0 ? 0 : width - 1)) continue;
        AddPart(*unlockedSprite, rail, middle + toEdge * side);
        AddPart(*lockedSprite, brokenRail, middle + toEdge * side);
    }
}

void BridgeLook::AddPart(SceneObject& parent, const Template& part, Vector2 cellPoint) const {
    PlaceObject(part, CellToWorld(cellPoint), parent)->Get<SpriteRenderer>()->SetFlipped(isMirrored);
}

void BridgeLook::Show(bool isWhole) {
    unlockedSprite->SetActive(isWhole);
    lockedSprite->SetActive(!isWhole);
}

void BridgeLook::PlayRepair() {
    constexpr float height = 1.2f, fallSeconds = 0.4f, untilLast = 0.9f;
    Show(true);
    const std::vector<SceneObject*>& parts = unlockedSprite->Children();
    for (std::size_t number = 0; number < parts.size(); ++number) {
        SceneObject& part = *parts[number];
        // With 9 parts, number 3 starts after 0.9 * 3 / 9 = 0.3 seconds. `lying` must be read
        // before the part is raised, since it is where the fall ends.
        const float delay = untilLast * float(number) / float(parts.size()), lying = part.LocalPosition().y;
        part.SetActive(false);
        part.SetLocalPosition(part.LocalPosition() + Vector3{0, height});
        MoveLocalTo(part, Axis::Y, lying, fallSeconds).Delay(delay).Ease(EaseKind::OutBounce).OnStart([&part] { part.SetActive(true); });
    }
}

void BridgeLook::SetOutline(bool active) { sign->Get<SpriteRenderer>()->SetLook(active ? Look::Outlined : Look::Plain); }
