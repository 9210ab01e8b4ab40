/*
 * Starts the mediation service, if there is one, and stores the configuration it hands back, which
 * is what turns IsInitSuccess true.
 */
#include "game/online/partners/VyrMaxInitialization.h"

#include "game/online/partners/VyrMaxCounterLog.h"
#include "services/Service.h"

void VyrMaxInitialization::InitMaxSDK() {
    Mediation* mediation = Service<Mediation>::Find();
    if (!mediation) return;
    LogInfo("MaxSdk - Initialization");
    // Logged before the call, so that the start precedes the success even if the callback runs at
    // once.
    VyrMaxCounterLog::CounterStartInit();
    mediation->Initialize([](const SdkConfiguration& configuration) {
        LogInfo("MaxSdk - Init Success");
        *sdkConfiguration = configuration;
        VyrMaxCounterLog::CounterInitSuccess();
    });
}
