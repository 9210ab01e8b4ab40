// A role that a higher floor of the game takes, such as the online front end: `Provided<OnlineWorld>::Get().LogLevelStart();`
// Its operations are pure, so that a provider cannot forget one. While nobody has taken it, its class `Absent` answers.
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
