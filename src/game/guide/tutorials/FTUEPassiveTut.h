// An animated hand that guides new players through the first workshop: build it, make a tool, collect the tool,
// build the griller. It follows the player from the island into popups and back, and blocks no input.
#pragma once

#include "game/save/quests/QuestStates.h"
#include "runtime/animation/Puppet.h"
#include "runtime/ui/Canvas.h"

class BuildingObject;

class FTUEPassiveTut : public Component {
public:
    void OnFirstFrame() override { StartRoutine(Lead()); }
    void OnLateFrame() override;

private:
    enum class Task { Build, Craft, Collect };

    Routine Lead();
    Routine Guide(std::string questId, Task task);
    // Returns what to tap next; empty if there is nothing.
    static Handle<SceneObject> NextForBuilding(BuildingObject& building);
    static Handle<SceneObject> NextForCollecting(BuildingObject& building, const std::string& item);
    Routine ShowDrag(std::string item);
    void PointAt(Handle<SceneObject> newTarget);

    Handle<Canvas> canvas;
    Handle<Puppet> hand;
    std::shared_ptr<QuestState> activeQuest;
    std::string guidedBuilding;  // the hand points there, so the find arrow is hidden
    Handle<SceneObject> target;
    DESCRIBE(FTUEPassiveTut, Component, canvas, hand)
};
