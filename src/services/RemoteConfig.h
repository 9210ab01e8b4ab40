// Keys and texts by which the game is changed without an update. Fetched values count only once they are activated;
// active ones outlive the run. Every answer comes on a later frame.
#pragma once

#include "runtime/base/Standard.h"

class RemoteConfig {
public:
    virtual ~RemoteConfig() = default;

    // "available", or the name of what is missing on this device.
    virtual void CheckDependencies(std::function<void(const std::string& status)> then) = 0;
    // What keys hold that the service does not know.
    virtual void SetDefaults(std::map<std::string, std::string> values, std::function<void()> then) = 0;
    // The fault is empty when all went well.
    virtual void Fetch(std::function<void(const std::string& fault)> then) = 0;
    virtual void Activate(std::function<void()> then) = 0;

    // The active value; empty for an unknown key.
    virtual std::string Text(const std::string& key) const = 0;
};
