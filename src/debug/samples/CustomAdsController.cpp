#include "debug/samples/CustomAdsController.h"

REGISTER(CustomAdsController)

void CustomAdsController::OnFirstFrame() {
    EnsureInitialized();
    Register(this);
    if (Instance() == Handle(this)) Scenes::Survive(Object());
    else Destroy(Object());
}
