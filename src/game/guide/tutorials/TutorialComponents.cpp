#include "game/guide/tutorials/TutorialComponents.h"

#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/online/VyrController.h"
#include "runtime/drawing/Screen.h"
#include "runtime/ui/CanvasGroup.h"

REGISTER(TutorialFade)
REGISTER(TutorialCameraSickle)
REGISTER(HideOnOpenTut)
REGISTER(TutorialObstacle)
REGISTER(LogFunnel)

void TutorialFade::OnEnabled() {
    Get<CanvasGroup>()->SetAlpha(0);
    Get<CanvasGroup>()->FadeTo(1, 0.2f);
}

void TutorialCameraSickle::OnEnabled() {
    constexpr float largest = 7, step = 0.1f;
    const Rect view{0, 0, float(Screen::Size().x), float(Screen::Size().y)};
    while (!view.Contains(tutCamera->WorldToScreen(pivotCorner->Position())) && tutCamera->OrthographicSize() < largest)
        tutCamera->SetOrthographicSize(tutCamera->OrthographicSize() + step);
}

void HideOnOpenTut::OnEnabled() { MessageManager::SubscribeWhileEnabled(QenMessageType::OnOpenTutorial, this); }

void TutorialObstacle::OnEnabled() {
    taken = {GridBuildSystem::WorldToCell(Object().Position()), size};
    GridBuildSystem::Instance()->SubscribeOccupiedTiles(taken, Object());
    IsometricPathFinding::Instance()->SubscribeObstacle(taken.AllPositionsWithin(), Object());
}

void TutorialObstacle::OnDisabled() {
    if (!GridBuildSystem::HasInstance() || !IsometricPathFinding::HasInstance()) return;
    GridBuildSystem::Instance()->UnsubscribeOccupiedTiles(taken, Object());
    IsometricPathFinding::Instance()->UnsubscribeObstacle(taken.AllPositionsWithin(), Object());
}

void LogFunnel::LogAt(LogType moment) const {
    if (moment == logType) VyrController::Instance()->LogFunnelFTUE(funnelAction);
}
