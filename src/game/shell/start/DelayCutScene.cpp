#include "game/shell/start/DelayCutScene.h"

#include "game/shell/start/CutSceneController.h"

REGISTER(DelayCutScene)

void DelayCutScene::OnEnabled() { StartRoutine(ChangeState()); }

Routine DelayCutScene::ChangeState() {
    co_await Seconds(delay);
    const Handle<CutSceneController> intro = Object().GetInParents<CutSceneController>();
    const bool isLast = Object().ChildIndex() + 1 == int(Object().Parent()->Children().size());
    if (isLast) intro->Complete();
    else Object().GetInParents<StateMachine>()->Next();
}

// On the last step the player stays, and leaves by the skip button.
void DelayCutScene::OnClickNext() {
    StopAllRoutines();
    Object().GetInParents<StateMachine>()->Next(false);
}
