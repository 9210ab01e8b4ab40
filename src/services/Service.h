// Which adapter stands behind a role in this run. Without one the game plays on without that service.
#pragma once

#include "runtime/base/Run.h"

template<class Role>
class Service {
public:
    static void Use(std::unique_ptr<Role> chosen) { *adapter = std::move(chosen); }
    // Null while nobody fills the role.
    static Role* Find() { return adapter->get(); }

private:
    static inline PerRun<std::unique_ptr<Role>> adapter;
};
