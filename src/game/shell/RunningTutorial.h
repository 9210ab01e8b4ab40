// Which tutorial leads the player right now, for everything that has to keep quiet meanwhile. Its runner says so.
#pragma once

#include "runtime/base/Run.h"

class RunningTutorial {
public:
    static const std::string& Name() { return *name; }  // empty when none runs
    static bool Any() { return !name->empty(); }

private:
    friend class TutorialController;
    static inline PerRun<std::string> name;
};
