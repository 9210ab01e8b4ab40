/*
 * Sets up the partners in two steps, one before the first scene and one after it. The first starts
 * attribution and mediation; the second reports on them.
 */
#include "game/online/partners/Partners.h"

#include "game/online/AdjustController.h"
#include "game/online/partners/MAXImpressionTracking.h"
#include "game/online/partners/VyrAdjustInfo.h"
#include "game/online/partners/VyrAdmobInfo.h"
#include "game/online/partners/VyrFacebookInfo.h"
#include "game/online/partners/VyrMaxInfo.h"
#include "game/online/partners/VyrMaxInitialization.h"
#include "game/online/partners/VyrMaxTracking.h"

void Partners::BeforeFirstScene() {
    // Subscribes to the configuration and the login, so it must run before either is announced.
    VyrAdjustInfo::Initialize();
    VyrMaxTracking::Initialize();
    VyrMaxInitialization::InitMaxSDK();
}

void Partners::AfterFirstScene() {
    VyrAdmobInfo::SetAdmobInfo();
    VyrFacebookInfo::SetFacebookInfo();
    VyrMaxInfo::SetMaxInfo();
    VyrImpressionTracking::PluginInfo();
    // Partners has only static methods and no routine owner of its own, so the persistent holder
    // runs this routine.
    Routines::PersistentHolder().StartRoutine(AdjustController::SendDeviceId());
}
