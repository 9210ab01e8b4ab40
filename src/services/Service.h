// Service locator: holds the implementation of an interface in this run. `Role` is the interface to an outside service, or one that a lower
// layer of the game declares and a higher layer implements.
#pragma once

#include "runtime/base/Run.h"

template<class Role>
class Service {
public:
    static void Use(std::shared_ptr<Role> chosen) { *current = std::move(chosen); }
    // Returns null if there is none.
    static Role* Find() { return current->get(); }
    // For interfaces with a class `Absent`, which is used until there is an implementation. Their functions are pure virtual, so that no
    // implementation can forget one.
    static Role& Get() {
        if (Role* found = Find()) return *found;
        static typename Role::Absent absent;
        return absent;
    }

private:
    static inline PerRun<std::shared_ptr<Role>> current;
};
