#include "game/shell/ManagerContainer.h"

#include "game/core/Constants.h"
#include "game/shell/scenes/SceneController.h"

REGISTER(ManagerContainer)

void ManagerContainer::OnCreated() {
    Register(this);
    Scenes::Survive(Object());
}

// A later container, from the same scene loaded again, leaves the first one's work alone.
void ManagerContainer::OnFirstFrame() {
    if (Instance() == Handle(this)) Managers::Start(managerGroups);
}

void ManagerContainer::OnClickPlay() {
    if (HasInit()) SceneController::Instance().LoadScene(Constants::SceneName::GetMapName(1));
}
