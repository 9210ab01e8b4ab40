// On something that works only with its bundle: a bridge to a part of the world that may still be on its way.
#pragma once

#include "runtime/scene/Component.h"

class RemoteBundleDependent : public Component {
public:
    void SetBundle(std::string name) { bundleName = std::move(name); }
    // Runs the action when the bundle is there, and never asks again. Else fetches it and tells the player to wait.
    void CheckBundle(std::function<void()> onCheckBundleDownloaded);

private:
    std::string bundleName;
    DESCRIBE(RemoteBundleDependent, Component, bundleName)
};
