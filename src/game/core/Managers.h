// All managers of the run, found by their type. They are created together and then initialized in groups, one group per frame.
#pragma once

#include "game/core/GameManager.h"
#include "runtime/base/Describe.h"

struct ManagerGroup {
    std::vector<std::string> managers;
    FIELDS(ManagerGroup, managers)
};

class Managers {
public:
    // The first group is initialized inside this call.
    static void Start(std::vector<ManagerGroup> groups);
    static bool HasInit();  // true two frames after the last group was initialized; never if a manager has failed
    // The error of a manager that could not start, with its name. The game cannot continue then. Empty if there was none.
    static const std::string& Failure();

    static GameManager* Find(const std::type_info& type);
};

// Returns an empty handle, which throws when used, if there is no such manager.
template<class T> Handle<T> GetManager() { return Handle<T>(static_cast<T*>(Managers::Find(typeid(T)))); }
