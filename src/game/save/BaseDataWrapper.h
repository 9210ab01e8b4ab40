// Features read and change the player's saved state only through data wrappers: one class per topic, with static functions that work on the
// current record. Most of them change memory only; the caller then requests a save with `DataController::SaveData`.
//
// This is the base class of wrappers that prepare something whenever a record was loaded or replaced. In the source file:
//
//     static const DataWrapperRegistration<DataWrapperItem> registration(WrapperOrder::Items);
#pragma once

#include "runtime/base/Handle.h"

struct GameData;

class BaseDataWrapper : public Referable {
public:
    // Called after each load, reset, replacement and restore, so it must be repeatable.
    virtual void Initialize(GameData& gameData) = 0;
};

// The order of initialization. Later wrappers use earlier ones.
enum class WrapperOrder { Info, Islands, Items, Storage, Buildings, Characters, Quests, Rest, Liveops };

class DataWrappers {
public:
    using Maker = std::unique_ptr<BaseDataWrapper> (*)();
    static void Add(WrapperOrder order, std::string name, Maker maker);
    // If a wrapper throws, the error is logged and the others are still initialized.
    static void Initialize(GameData& gameData);
};

template<class T>
struct DataWrapperRegistration {
    explicit DataWrapperRegistration(WrapperOrder order) {
        DataWrappers::Add(order, NameOf(typeid(T)), [] { return std::unique_ptr<BaseDataWrapper>(new T()); });
    }
};
