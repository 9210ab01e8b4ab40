// Base class of the catalogues. A catalogue holds one part of the game's content, such as items or quests, read from JSON texts at the
// start. It is queried through static functions:
//
//     if (const auto tool = ConfigWrapperItem::GetToolData("t_01")) ShowPrice(tool->gemPerOne);
//
// A catalogue is empty until it is loaded. Later it only changes if a themed event has its own texts.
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
    // Returns the prefix for the keys of a themed event's own texts: "Card/" while the card album runs, otherwise empty.
    static std::string PrefixIn(const Message& overrideConfig) { return overrideConfig.Count() ? overrideConfig.Get<std::string>(0) : ""; }
};

template<class T>
class ConfigWrapper : public BaseConfigWrapper, public RunSingleton<T> {};
