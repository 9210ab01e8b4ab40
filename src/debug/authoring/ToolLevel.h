// The editor for the walls of brick-break: ./play --scene BrickLevelTool [--content DIR]
//
// A number and a size create a wall. A click on a brick makes it harder, and finally a gap. A selected egg can be rotated, and is placed
// with its lower left corner on the clicked brick. Bricks where it fits are green.
#pragma once

#include "minigames/brickbreak/BrickConfig.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/InputField.h"

class ToolLevel : public Component, public IPointerTarget {
public:
    void CreateLevel();
    // Loads an existing level, even if the game would reject it.
    void LoadLevel();
    // Writes to "texts/BrickLevels" in the content folder that is searched first.
    void SaveLevel();
    void ResetLevel();

    void SelectEgg(int kind);  // if an egg is selected already, deselects it
    void RotateEgg();
    // Shows the eggs in front of the wall, where a click removes them, or behind it again.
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

    BrickBreak::LevelBrickConfig level;  // without bricks if none is open
    std::optional<Held> currentEgg;
    bool canDelete = false;
    std::vector<Handle<SceneObject>> shown;
    Handle<SceneObject> shownEgg;  // the selected egg, at the pointer
    DESCRIBE(ToolLevel, Component, pictureTemplate, board, inputLevel, inputBoardSize, message, CreateLevel, LoadLevel, SaveLevel,
             ResetLevel, SelectEgg, RotateEgg, SelectEggToDelete, DeSelectEggToDelete)
};
