// All managers of the run, found by their type. They are made at once, initialised group by group, one group per
// frame, and ready one frame after that.
#pragma once

#include "game/core/GameManager.h"
#include "runtime/base/Describe.h"

struct ManagerGroup {
    std::vector<std::string> managers;
    FIELDS(ManagerGroup, managers)
};

class Managers {
public:
    // The first group is initialised inside this call.
    static void Start(std::vector<ManagerGroup> groups);
    static bool HasInit();
    // What a failed manager said, with its name; empty while all is well. The game cannot go on then.
    static const std::string& Failure();

    static GameManager* Find(const std::type_info& type);
};

// Empty, and throwing when used, where no such manager runs.
template<class T> Handle<T> GetManager() { return Handle<T>(static_cast<T*>(Managers::Find(typeid(T)))); }
