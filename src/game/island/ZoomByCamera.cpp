#include "game/island/ZoomByCamera.h"

#include "game/island/CameraController.h"

REGISTER(ZoomByCamera)

void ZoomByCamera::OnFrame() {
    const Vector2 scale = originalScale * (CameraController::Instance()->Size() / CameraController::closeUp);
    if (scale != Object().LocalScale()) Object().SetLocalScale(scale);
}
