/*
 * Connects the button on the first frame; a click loads the main sample scene.
 */
#include "debug/samples/backend/BackController.h"

#include "runtime/scene/Scene.h"

REGISTER(BackController)

void BackController::OnFirstFrame() { btnBack->onClick.Add(this, &BackController::GoBack); }

void BackController::GoBack() { Scenes::Load("MainSampleScene"); }
