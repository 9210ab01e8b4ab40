// What a tutorial does for the player: it moves the camera, taps things, hurries timers, sails. Every step has one, and
// wires these operations to its tap, its timer or the moment it appears. What is not there is left alone.
// Some still wait for the first lesson that needs them.
#pragma once

#include "runtime/animation/Puppet.h"
#include "runtime/scene/SceneEvent.h"

class FollowObjectTut;
class ScrollViewHelper;
class Vector2IntHolder;
class Vector3Holder;

// A hand that drags from the first place to the second, again and again.
struct TutorialHand {
    Handle<Puppet> handGO;
    std::vector<Handle<SceneObject>> positionHolders;
    FIELDS(TutorialHand, handGO, positionHolders)
};

class TutorialHelper : public Component {
public:
    // --- Camera and screen. After a focus the island keeps still, until it is released or the step is left ---
    void FocusCamera(std::string id);  // a building, an animal, or "b_01" for an empty plot
    void FocusCameraOnPlace(Handle<Vector3Holder> place);
    void FocusCameraOnObject(Handle<SceneObject> target);
    void ReleaseCamera(float time);
    void ZoomCamera(float zoom);
    void SetCameraPos(Handle<Vector3Holder> place);
    void MoveCharacter(Handle<SceneObject> target);  // Peter is there when the camera arrives
    void SetUIActive(bool active);
    void SetDialogActive(bool active);
    // Puts away whatever the player had opened or lifted when the tutorial's turn came.
    void ClearScreen();
    void ClickOutside();
    void ClickOutsideWithHand();
    void ScrollButtonGroup(Handle<ScrollViewHelper> group);

    // --- Taps on the island and in popups (TutorialHelperTaps.cpp) ---
    void ActivateMineral(Handle<Vector2IntHolder> cell);
    void ClickMineral(Handle<Vector2IntHolder> cell);
    void ClickBuilding(std::string buildingId);
    void ClickBuildHouse(std::string id);
    void ClickBuildAnimal(std::string id);
    void OnClickFreeEnergy();
    void ClickUpgrade(int index);  // whatever the player has of that row is enough
    void CloseUpgradeUI();

    // --- Crafts and timers (TutorialHelperTaps.cpp) ---
    void CompleteToolCraft(std::string id);
    void ReduceToolTimeRemain(std::string id);  // to the half minute that is free
    void CollectTool(std::string buildingId);   // its first craft, ready or not
    void OnClickCompleteTool();
    void PrepareSalvageSlot();  // frees the last one
    void OnClickCompleteSalvage();
    void ReduceEnergyTime(std::string buildingId);

    // --- Islands, quests, events ---
    void OpenMap(int mapId);
    void GoToMap(int mapId);
    void OnClickGoToMap(int mapId);  // after a moment, in which the step can end
    void ShowFirstQuestInfo();       // it stays unfolded while the step lasts
    void OnClickFirstQuest();
    // By its name, such as "OpenLiveopsExpPopup" (EventTutorialActions). What it points out, the step's spotlight follows.
    void PerformEventAction(std::string action);

    void OnClickSkipTut();
    const std::vector<TutorialHand>& Hands() const { return tutorialHands; }

    void OnEnabled() override;
    void OnDisabled() override;

private:
    void KeepIslandStill();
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
