#include "game/shell/interface/StaticCamera.h"

REGISTER(StaticCamera)

void StaticCamera::OnLateFrame() { Object().SetPosition(position); }
