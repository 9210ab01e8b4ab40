// Name of the running tutorial, for features that must not interrupt it. Set by TutorialController.
#pragma once

#include "runtime/base/Run.h"

class RunningTutorial {
public:
    static const std::string& Name() { return *name; }  // empty when no tutorial is running
    static bool Any() { return !name->empty(); }

private:
    friend class TutorialController;
    static inline PerRun<std::string> name;
};
