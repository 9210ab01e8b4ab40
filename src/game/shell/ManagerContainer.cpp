#include "game/shell/ManagerContainer.h"

#include "game/core/Constants.h"
#include "game/shell/scenes/SceneController.h"

REGISTER(ManagerContainer)

void ManagerContainer::OnCreated() {
    Register(this);
    Scenes::MakePersistent(Object());
}

// If the splash scene is loaded again, its new container must not start the managers a second time.
void ManagerContainer::OnFirstFrame() {
    if (Instance() == Handle(this)) Managers::Start(managerGroups);
}

void ManagerContainer::OnClickPlay() {
    if (HasInit()) SceneController::Instance().LoadScene(Constants::SceneName::GetMapName(1));
}
