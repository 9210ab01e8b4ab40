// For whoever builds walls for brick-break: ./play --scene BrickLevelTool [--content DIR]
//
// A number and a size make a wall. A press on a brick makes it harder, or leaves a gap. An egg that was chosen can be turned, and
// goes where its lower left corner may lie: there the bricks are green.
#pragma once

#include "minigames/brickbreak/BrickConfig.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/InputField.h"

class ToolLevel : public Component, public IPointerTarget {
public:
    void CreateLevel();
    // The one that comes with the game, or that was saved before, also one that the game would not take.
    void LoadLevel();
    // Into "texts/BrickLevels" of the content folder that is looked into first.
    void SaveLevel();
    void ResetLevel();

    void SelectEgg(int kind);  // puts the one away that is in the hand
    void RotateEgg();
    // A press removes an egg, as long as they lie before the wall.
    void SelectEggToDelete() { ChangeLayers(true); }
    void DeSelectEggToDelete() { ChangeLayers(false); }

    void OnPointerClick() override;
    void OnFrame() override;

private:
    struct Held {
        int kind;
        BrickBreak::EggRotationEnum rotation;
        Vector2Int Size() const { return BrickBreak::GetEggSize(rotation, BrickBreak::SizeOfEgg(kind)); }
    };
    void Say(const std::string& words) { message->SetText(words); }
    void ChangeLayers(bool eggsFirst);
    bool CanPlaceEgg(Vector2Int corner, Vector2Int size) const;
    void PlaceEgg(Vector2Int corner);
    void Show();
    void ShowBricks();
    void ShowEggs();
    SceneObject& AddPicture(const std::string& sprite, Vector2 place, Vector2Int cells, float angle = 0);
    Vector2 PlaceOf(Vector3 position) const;

    Template pictureTemplate;
    Handle<SceneObject> board;
    Handle<InputField> inputLevel, inputBoardSize;
    Handle<Text> message;

    BrickBreak::LevelBrickConfig level;  // without bricks: none is open
    std::optional<Held> currentEgg;
    bool canDelete = false;
    std::vector<Handle<SceneObject>> shown;
    Handle<SceneObject> shownEgg;  // in the hand
    DESCRIBE(ToolLevel, Component, pictureTemplate, board, inputLevel, inputBoardSize, message, CreateLevel, LoadLevel, SaveLevel,
             ResetLevel, SelectEgg, RotateEgg, SelectEggToDelete, DeSelectEggToDelete)
};
