// Shows the field with all its objects. Its origin is the hinge of the claw, so the claw points at the same objects in a window of any
// shape.
#pragma once

#include "minigames/eggminer/EggField.h"
#include "minigames/eggminer/EggInfor.h"
#include "runtime/scene/Template.h"

class LevelController : public Component {
public:
    void LoadLevel(EggsMiner::EggField newField);
    void ClearLevel();
    EggsMiner::EggField& Field() { return field; }
    Handle<EggInfor> ViewOf(const std::shared_ptr<EggsMiner::Egg>& egg) const;

    void OnFrame() override;

private:
    void FitToScreen();

    EggsMiner::EggField field;
    std::vector<Handle<EggInfor>> views;
    Vector2 fittedTo;
    Template eggTemplate, bubbleTemplate, rabbitTemplate;
    Handle<SceneObject> content;  // the objects, scaled with the field
    Handle<SceneObject> canvas;
    DESCRIBE(LevelController, Component, eggTemplate, bubbleTemplate, rabbitTemplate, content, canvas)
};
