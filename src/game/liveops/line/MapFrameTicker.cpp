#include "game/liveops/line/MapFrameTicker.h"

#include "game/shell/scenes/SceneController.h"

REGISTER(MapFrameTicker)

void MapFrameTicker::Start() {
    if (*instance) return;
    SceneObject& host = Scenes::Active()->NewObject("MapFrameTicker");
    *instance = &host.Add<MapFrameTicker>();
    Scenes::MakePersistent(host);
}

void MapFrameTicker::OnFrame() {
    if (SceneController::Instance().ActiveSceneName().find("MAP") != std::string::npos) onUpdate->Invoke();
}
