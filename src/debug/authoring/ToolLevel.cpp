/*
 * Edits the levels of the brick game on screen: creates, loads and saves them, and lets the
 * designer place eggs and change bricks by clicking. The record `level` is the truth, and the
 * pictures are rebuilt from it by Show after each change. `currentEgg` is the egg that hangs on
 * the pointer until it is placed or dropped. `canDelete` decides both what lies on top and what a
 * click does.
 */
#include "debug/authoring/ToolLevel.h"

#include "game/core/Contains.h"
#include "game/core/JsonHelper.h"
#include "game/core/TextAssetHolder.h"
#include "game/core/Utils.h"
#include "runtime/base/Content.h"
#include "runtime/base/Files.h"
#include "runtime/base/Text.h"
#include "runtime/ui/Image.h"

REGISTER(ToolLevel)

using BrickBreak::BrickEntityConfig, BrickBreak::BrickStateEnum, BrickBreak::EggEntityConfig, BrickBreak::EggRotationEnum,
    BrickBreak::LevelBrickConfig;
using BrickBreak::GetCellPosition, BrickBreak::GetWorldPosition, BrickBreak::GetZRotation, BrickBreak::SizeOfEgg;

namespace {
constexpr float pitch = BrickBreak::pitch, wallCell = 88;  // size of a cell in the text, and on the screen in pixels
constexpr Color plainBrick{1, 1, 1, 0.6f}, freeBrick{0, 1, 0, 0.6f};

// Returns a sentence that says why the game would reject the level; empty if it is valid.
std::string WhyRefused(const LevelBrickConfig& level) try {
    // Check reports a problem by throwing. The sentence starts with a full stop because SaveLevel
    // appends it to its own message.
    Check(level);
    return "";
} catch (const std::exception& error) {
    return ". The game will reject it: " + std::string(error.what());
}

int NumberIn(const Handle<InputField>& field) {
    // Text that is no number counts as 0, which CreateLevel then refuses. Clamping comes before
    // the cast, so a huge number cannot overflow the int.
    return int(std::clamp<std::int64_t>(ParseInt(field->GetText()).value_or(0), 0, CountObject::largest));
}
}

// --- Levels ---

void ToolLevel::CreateLevel() {
    const int number = NumberIn(inputLevel), size = NumberIn(inputBoardSize);
    if (number < 1) return Say("Level input is incorrect!");
    if (size < BrickBreak::smallestSide || size > BrickBreak::largestSide) return Say("Board size is incorrect!");
    // Resetting also empties the size field, so the size was read beforehand and is written back
    // below.
    ResetLevel();
    inputBoardSize->SetText(std::to_string(size));
    // Puts the middle of the board at the origin: with 4 cells a side, the corner is 2 pitches to
    // the left and below.
    const float corner = -pitch * float(size) / 2;
    level = {.level = number, .board = {size, {}, {corner, corner}}, .bricks = {}, .eggs = {}};
    for (int x = 0; x < size; ++x)
        for (int y = 0; y < size; ++y)
            level.bricks.push_back({int(BrickStateEnum::Damaged), GetWorldPosition({x, y}, level.board.boardOriginPos), {x, y}});
    Show();
}

void ToolLevel::LoadLevel() {
    const std::string number = std::to_string(NumberIn(inputLevel));
    const std::string text = TextAssetHolder::GetTextAssetContent("BrickLevels/Level" + number);
    if (text.empty()) return Say("There is no level " + number + ".");
    try {
        LevelBrickConfig read = JsonHelper::RecordFromJson<LevelBrickConfig>(text);
        // Checked before the reset, so a text that is refused here leaves the level on screen
        // untouched.
        CheckBricks(read);
        ResetLevel();
        level = std::move(read);
        // The number in the input field wins over the one in the text, so SaveLevel writes to the
        // level that was asked for.
        level.level = NumberIn(inputLevel);
        inputBoardSize->SetText(std::to_string(level.board.size));
        // A size of zero marks an unknown kind. The message must come after ResetLevel, which
        // clears it, and before the erase, which destroys the egg it names.
        const auto unknown = std::ranges::find_if(level.eggs, [](const auto& egg) { return SizeOfEgg(egg.level) == Vector2Int(); });
        if (unknown != level.eggs.end())
            Say("There is no egg of kind " + std::to_string(unknown->level) + ". This egg and all after it are ignored.");
        level.eggs.erase(unknown, level.eggs.end());
        Show();
    } catch (const std::exception& error) {
        Say("Level " + number + " cannot be used: " + error.what());
    }
}

void ToolLevel::SaveLevel() {
    if (level.level < 1) return Say("Level input is incorrect!");
    const std::filesystem::path file = Content::Folders().front() / "texts/BrickLevels" / ("Level" + std::to_string(level.level) + ".json");
    try {
        // The level is written even if the game would reject it, so unfinished work can be kept.
        // The message then gives the reason.
        Files::Write(file, ToJson(level));
        Say("Saved to " + file.string() + WhyRefused(level));
    } catch (const std::exception& error) {
        Say("Saving failed: " + std::string(error.what()));
    }
}

void ToolLevel::ResetLevel() {
    inputBoardSize->SetText("");
    level = {};
    currentEgg.reset();
    canDelete = false;
    Say("");
    // With the level emptied, this just removes the old pictures.
    Show();
}

// --- Eggs ---

void ToolLevel::SelectEgg(int kind) {
    // Choosing any kind while an egg is held drops that egg, so a new one takes a second click.
    // Without bricks there is no board to place it on.
    if (currentEgg || level.bricks.empty()) currentEgg.reset();
    else currentEgg = Held{kind, EggRotationEnum::Up};
    Show();
}

void ToolLevel::RotateEgg() {
    constexpr int quarters = 4;
    if (!currentEgg) return;
    // After the last of the four directions, 3, the next is 0 again.
    currentEgg->rotation = EggRotationEnum((int(currentEgg->rotation) + 1) % quarters);
    Show();
}

void ToolLevel::ChangeLayers(bool eggsFirst) {
    // With the eggs on top, a click removes an egg. With the bricks on top, it changes the brick.
    canDelete = eggsFirst;
    Show();
}

bool ToolLevel::CanPlaceEgg(Vector2Int corner, Vector2Int size) const {
    // `corner` is the egg's cell with the lowest x and y. On a board of 5, an egg 2 wide fits at x
    // = 3, since 3 + 2 = 5, but not at 4. Callers pass the cell of a brick, so there is no test
    // for negative values.
    if (corner.x + size.x > level.board.size || corner.y + size.y > level.board.size) return false;
    return std::ranges::none_of(level.eggs, [&](const EggEntityConfig& egg) {
        return std::ranges::any_of(egg.bricks, [&](Vector2Int cell) {
            return cell.x >= corner.x && cell.y >= corner.y && cell.x < corner.x + size.x && cell.y < corner.y + size.y;
        });
    });
}

void ToolLevel::PlaceEgg(Vector2Int corner) {
    constexpr int idLength = 10;
    const Vector2Int size = currentEgg->Size();
    // The egg stays in hand, so the designer can try another cell.
    if (!CanPlaceEgg(corner, size)) return;
    EggEntityConfig egg{.level = currentEgg->kind,
                        .position = {},
                        .bricks = {},
                        .rotation = int(currentEgg->rotation),
                        .id = Utils::GenerateRandomString(idLength)};
    for (int x = 0; x < size.x; ++x)
        for (int y = 0; y < size.y; ++y) {
            egg.bricks.push_back(corner + Vector2Int{x, y});
            // Sums up the cells' positions, and the division below turns the sum into their
            // average. An egg of 2 by 1 thus lies midway between its two cells.
            egg.position = egg.position + GetWorldPosition(egg.bricks.back(), level.board.boardOriginPos);
        }
    egg.position = egg.position * (1 / float(egg.bricks.size()));
    level.eggs.push_back(std::move(egg));
    currentEgg.reset();
}

void ToolLevel::OnPointerClick() {
    // Converts the pointer from the screen to the board's own pixels, and then to the units of the
    // level's text.
    const Vector3 place = board->World().ApplyInverse({Pointer::Position().x, Pointer::Position().y}) * (pitch / wallCell);
    // The board's picture has its origin in the middle, so the corner is computed from the size
    // and not taken from `boardOriginPos`, which a loaded level may set differently.
    const Vector3 corner{-pitch * float(level.board.size) / 2, -pitch * float(level.board.size) / 2};
    const Vector2Int cell = GetCellPosition(place, corner);
    const auto brick = std::ranges::find(level.bricks, cell, &BrickEntityConfig::cellPos);
    // Clicks beside the board or on a cell without a brick do nothing.
    if (brick == level.bricks.end()) return;
    const auto covers = [&](const EggEntityConfig& egg) { return Contains(egg.bricks, cell); };
    constexpr int states = 4;
    // A held egg comes first. Otherwise an egg under the pointer is removed if that is switched
    // on, and only if none was there does the brick go to its next state, with 3 followed by 0.
    if (currentEgg) PlaceEgg(cell);
    else if (!canDelete || std::erase_if(level.eggs, covers) == 0) brick->state = (brick->state + 1) % states;
    Show();
}

// --- Drawing ---

Vector2 ToolLevel::PlaceOf(Vector3 position) const {
    // Moves the origin from the board's corner to its middle, then scales to pixels. With 4 cells
    // a side, `boardOriginPos` itself lands at -176, -176.
    const float half = pitch * float(level.board.size) / 2;
    return (position.XY() - level.board.boardOriginPos.XY() - Vector2{half, half}) * (wallCell / pitch);
}

SceneObject& ToolLevel::AddPicture(const std::string& sprite, Vector2 place, Vector2Int cells, float angle) {
    const auto picture = Instantiate(pictureTemplate, board.Peek());
    picture->SetAnchoredPosition(place);
    picture->SetSize(Vector2{float(cells.x), float(cells.y)} * wallCell);
    picture->SetLocalAngle(angle);
    picture->Get<Image>()->SetSprite(sprite);
    // Remembered so that the next Show can destroy it.
    shown.push_back(picture);
    return *picture;
}

void ToolLevel::Show() {
    for (const auto& picture : shown) Destroy(*picture);
    shown.clear();
    // Pictures added later cover earlier ones, so the order of these calls decides whether eggs or
    // bricks are on top. The held egg is added last, above both.
    if (canDelete) ShowBricks();
    ShowEggs();
    if (!canDelete) ShowBricks();
    if (currentEgg)
        shownEgg = &AddPicture("BrickBreakEntity.png[Egg_" + std::to_string(currentEgg->kind) + "]", {}, SizeOfEgg(currentEgg->kind),
                               GetZRotation(currentEgg->rotation));
}

void ToolLevel::ShowBricks() {
    for (const BrickEntityConfig& brick : level.bricks) {
        // A brick in state 0 is drawn as an empty slot.
        const std::string sprite = brick.state > 0 ? "BrickBreakEntity.png[Brick_" + std::to_string(brick.state) + "]" : "UI/slot";
        const SceneObject& picture = AddPicture(sprite, PlaceOf(GetWorldPosition(brick.cellPos, level.board.boardOriginPos)), {1, 1});
        // Green marks the cells where a click would place the held egg. PlaceEgg uses the same
        // test, so the colour and the click agree.
        picture.Get<Image>()->SetColor(currentEgg && CanPlaceEgg(brick.cellPos, currentEgg->Size()) ? freeBrick : plainBrick);
    }
}

void ToolLevel::ShowEggs() {
    // The picture gets the size that belongs to the kind, and the angle alone shows the rotation.
    for (const EggEntityConfig& egg : level.eggs)
        AddPicture("BrickBreakEntity.png[Egg_" + std::to_string(egg.level) + "]", PlaceOf(egg.position), SizeOfEgg(egg.level),
                   GetZRotation(EggRotationEnum(egg.rotation)));
}

// Moves the selected egg with the pointer, a little beside it.
void ToolLevel::OnFrame() {
    if (!currentEgg || !shownEgg) return;
    const Vector2Int size = currentEgg->Size();
    // Counted in units of the text and converted to pixels below. An egg of 1 by 1 is shifted by 0
    // and -0.27, and each further cell of width adds 0.61.
    const Vector2 beside{float(size.x - 1) * 0.61f, float(size.y) * 0.73f - 1};
    shownEgg->SetAnchoredPosition(board->World().ApplyInverse({Pointer::Position().x, Pointer::Position().y}).XY() +
                                  beside * (wallCell / pitch));
}
