// Added to objects that need a bundle, such as a bridge to an area that may not be downloaded yet.
#pragma once

#include "runtime/scene/Component.h"

class RemoteBundleDependent : public Component {
public:
    void SetBundle(std::string name) { bundleName = std::move(name); }
    // If the bundle is available, removes this component and runs the action. Otherwise downloads the bundle, asks the player to wait,
    // and drops the action: the player has to tap again.
    void CheckBundle(std::function<void()> onCheckBundleDownloaded);

private:
    std::string bundleName;
    DESCRIBE(RemoteBundleDependent, Component, bundleName)
};
