// Service locator: holds the adapter that implements the interface `Role` in this run. The game must also work without one.
#pragma once

#include "runtime/base/Run.h"

template<class Role>
class Service {
public:
    static void Use(std::unique_ptr<Role> chosen) { *adapter = std::move(chosen); }
    // Returns null if there is no adapter.
    static Role* Find() { return adapter->get(); }

private:
    static inline PerRun<std::unique_ptr<Role>> adapter;
};
