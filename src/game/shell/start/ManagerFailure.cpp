#include "game/shell/start/ManagerFailure.h"

#include "game/core/Managers.h"
#include "runtime/app/Application.h"
#include "runtime/drawing/Renderer.h"

REGISTER(ManagerFailure)

void ManagerFailure::OnFrame() {
    if (popup->IsActiveSelf() || Managers::Failure().empty()) return;
    reason->SetText(Managers::Failure());
    popup->SetActive(true);
    if (!Renderer::HasWindow()) Application::Quit(1);  // without a window, nobody can read the message
}
