// Operations of tutorials: they move the camera, tap for the player, shorten waiting times and travel. Every step
// has a TutorialHelper, and binds these operations to a tap, a timer or its appearance. They do nothing if their
// target is missing. Some are not used yet.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/scene/SceneEvent.h"

class FollowObjectTut;
class ScrollViewHelper;
class Vector2IntHolder;
class Vector3Holder;

// A hand that drags from the first position to the second, again and again.
struct TutorialHand {
    Handle<Puppet> handGO;
    std::vector<Handle<SceneObject>> positionHolders;
    FIELDS(TutorialHand, handGO, positionHolders)
};

class TutorialHelper : public Component {
public:
    // --- Camera and screen. Focusing blocks touches on the island until ReleaseCamera or the end of the step ---
    void FocusCamera(std::string id);  // a building, an animal, or "b_01" for an empty plot
    void FocusCameraOnPlace(Handle<Vector3Holder> place);
    void FocusCameraOnObject(Handle<SceneObject> target);
    void ReleaseCamera(float time);
    void ZoomCamera(float zoom);
    void SetCameraPos(Handle<Vector3Holder> place);
    void MoveCharacter(Handle<SceneObject> target);  // also teleports Peter there
    void SetUIActive(bool active);
    void SetDialogActive(bool active);
    // Closes all popups, and cancels placing or moving an object.
    void ClearScreen();
    void ClickOutside();          // the player tapped beside the target: asks them to finish the tutorial first
    void ClickOutsideWithHand();  // the same in a step that shows a dragging hand: asks them to drag
    void ScrollButtonGroup(Handle<ScrollViewHelper> group);

    // --- Taps on the island and in popups (TutorialHelperTaps.cpp) ---
    void ActivateMineral(Handle<Vector2IntHolder> cell);
    void ClickMineral(Handle<Vector2IntHolder> cell);
    void ClickBuilding(std::string buildingId);
    void ClickBuildHouse(std::string id);
    void ClickBuildAnimal(std::string id);
    void OnClickFreeEnergy();
    void ClickUpgrade(int index);  // completes the row, even if the player has too little
    void CloseUpgradeUI();

    // --- Crafts and timers (TutorialHelperTaps.cpp) ---
    void CompleteToolCraft(std::string id);
    void ReduceToolTimeRemain(std::string id);  // to 30 seconds, which can be skipped for free
    void CollectTool(std::string buildingId);   // the first craft, finished or not
    void OnClickCompleteTool();
    void PrepareSalvageSlot();  // cancels the craft in the last slot
    void OnClickCompleteSalvage();
    void ReduceEnergyTime(std::string buildingId);

    // --- Islands, quests, events ---
    void OpenMap(int mapId);
    void GoToMap(int mapId);
    void OnClickGoToMap(int mapId);  // a moment later, so that the step can end first
    void ShowFirstQuestInfo();       // the details stay open during the step
    void OnClickFirstQuest();
    // Performs an action of an event, such as "OpenLiveopsExpPopup" (see EventTutorialActions). The step's
    // spotlight follows the object that the event points out.
    void PerformEventAction(std::string action);

    void OnClickSkipTut();
    const std::vector<TutorialHand>& Hands() const { return tutorialHands; }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void BlockIsland();
    Routine ShowGesture(TutorialHand hand);
    Routine UnlockDetailAfterTutorial();

    std::vector<TutorialHand> tutorialHands;
    Vector2 cameraFocusOffset;
    float cameraMoveDuration = 0.7f;
    SceneEvent onTutorialElementAppear, onTutorialElementDisappear;
    DESCRIBE(TutorialHelper, Component, tutorialHands, cameraFocusOffset, cameraMoveDuration, onTutorialElementAppear,
             onTutorialElementDisappear, FocusCamera, FocusCameraOnPlace, FocusCameraOnObject, ReleaseCamera, ZoomCamera, SetCameraPos,
             MoveCharacter, SetUIActive, SetDialogActive, ClearScreen, ClickOutside, ClickOutsideWithHand, ScrollButtonGroup,
             ActivateMineral, ClickMineral, ClickBuilding, ClickBuildHouse, ClickBuildAnimal, OnClickFreeEnergy, ClickUpgrade,
             CloseUpgradeUI, CompleteToolCraft, ReduceToolTimeRemain, CollectTool, OnClickCompleteTool, PrepareSalvageSlot,
             OnClickCompleteSalvage, ReduceEnergyTime, OpenMap, GoToMap, OnClickGoToMap, ShowFirstQuestInfo, OnClickFirstQuest,
             PerformEventAction, OnClickSkipTut)
};
