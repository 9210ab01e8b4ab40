// Features see and change the player's saved state only through the data wrappers: one per topic, static operations
// over the current record. Most of them change things in memory only; whoever changes something asks for the save
// with `DataController::SaveData`.
//
// This is the base of those that prepare something whenever a record was loaded or replaced. In the source file:
//
//     static const DataWrapperRegistration<DataWrapperItem> registration(WrapperOrder::Items);
#pragma once

#include "runtime/base/Handle.h"

struct GameData;

class BaseDataWrapper : public Referable {
public:
    // After each load, reset, replacement and restore, so it must bear being repeated.
    virtual void Initialize(GameData& gameData) = 0;
};

// Later ones ask earlier ones.
enum class WrapperOrder { Info, Islands, Items, Storage, Buildings, Characters, Quests, Rest, Liveops };

class DataWrappers {
public:
    using Maker = std::unique_ptr<BaseDataWrapper> (*)();
    static void Add(WrapperOrder order, std::string name, Maker maker);
    // A wrapper that fails is logged; the others still run.
    static void Initialize(GameData& gameData);
};

template<class T>
struct DataWrapperRegistration {
    explicit DataWrapperRegistration(WrapperOrder order) {
        DataWrappers::Add(order, NameOf(typeid(T)), [] { return std::unique_ptr<BaseDataWrapper>(new T()); });
    }
};
