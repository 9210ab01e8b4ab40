/*
 * Holds one client per run: Create makes the real one, while Instance fills the gap with a decoy
 * that a later Create destroys, ending references to it.
 */
#include "backend/VyrCore.h"

static PerRun<std::unique_ptr<VyrCore>> instance;

VyrCore* VyrCore::Existing() { return instance->get(); }

VyrCore& VyrCore::Instance() {
    if (!*instance) {
        LogError("Vyr is NOT set up!!! Please drag VyrObject to the scene and fill in appId");
        *instance = std::make_unique<VyrCore>(VyrSettings{});
    }
    return **instance;
}

VyrCore& VyrCore::Create(const VyrSettings& settings) {
    if (!*instance || (*instance)->IsDecoy()) *instance = std::make_unique<VyrCore>(settings);
    return **instance;
}
