// A role that a later part of the game takes over, such as the online front end. Until somebody does, the role's own
// default answers: `Provided<OnlineWorld>::Get().LogLevelStart();`
#pragma once

#include "runtime/base/Run.h"

template<class Role>
class Provided {
public:
    static Role& Get() {
        if (!*current) *current = std::make_shared<Role>();
        return **current;
    }
    static void Set(std::shared_ptr<Role> role) { *current = std::move(role); }

private:
    static inline PerRun<std::shared_ptr<Role>> current;
};
