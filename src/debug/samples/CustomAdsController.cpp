/*
 * Keeps the first registered ad manager across scene changes and destroys the object of a later
 * duplicate.
 */
#include "debug/samples/CustomAdsController.h"

REGISTER(CustomAdsController)

void CustomAdsController::OnFirstFrame() {
    EnsureInitialized();
    Register(this);
    if (Instance() == Handle(this)) Scenes::MakePersistent(Object());
    else Destroy(Object());
}
