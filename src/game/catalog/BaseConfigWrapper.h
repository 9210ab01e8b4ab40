// A catalogue: one part of what the game contains, read from texts when the game starts. Everybody asks it through
// static operations:
//
//     if (const auto tool = ConfigWrapperItem::GetToolData("t_01")) ShowPrice(tool->gemPerOne);
//
// Before the start it is empty. Afterwards nothing in it changes, except where a themed event brings texts of its own.
#pragma once

#include "game/catalog/MapRemoteConfig.h"
#include "game/catalog/Records.h"
#include "game/core/Message.h"
#include "runtime/base/Run.h"

class BaseConfigWrapper {
public:
    virtual ~BaseConfigWrapper() = default;
    virtual void LoadConfig() = 0;
    virtual void UpdateRemoteConfigMap(const MapRemoteConfig&) {}

protected:
    // "Card/" while the card album runs, else nothing: what stands before the keys of the event's own texts.
    static std::string PrefixIn(const Message& overrideConfig) { return overrideConfig.Count() ? overrideConfig.Get<std::string>(0) : ""; }
};

template<class T>
class ConfigWrapper : public BaseConfigWrapper {
public:
    static T& Instance() { return *instance; }

private:
    static inline PerRun<T> instance;
};
