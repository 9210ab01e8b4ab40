// Access to a role: an interface that a lower layer declares and a higher layer implements. Until an implementation is set, the role's
// class `Absent` is used. The functions of a role are pure virtual, so that no implementation can forget one.
//
//     Provided<OnlineServices>::Get().LogLevelStart();
#pragma once

#include "runtime/base/Run.h"

template<class Role>
class Provided {
public:
    static Role& Get() {
        if (IsTaken()) return **provider;
        static typename Role::Absent absent;
        return absent;
    }
    static void Set(std::shared_ptr<Role> role) { *provider = std::move(role); }
    static bool IsTaken() { return bool(*provider); }

private:
    static inline PerRun<std::shared_ptr<Role>> provider;
};
