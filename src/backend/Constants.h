// Settings of the backend client that the login response can change.
#pragma once

#include "runtime/base/Run.h"

namespace vyr {

struct Constants : RunSingleton<Constants> {
    int logBatchSize = 10;        // events per request; a value below 1 counts as 10
    int delayTimeSendScore = 20;  // minimum seconds between two scores
    int delaySendTimePlay = 0;    // seconds between two reports of the play time; 0 = none

    static constexpr const char* eventFolder = "EventData";
    static constexpr const char* loginFolder = "LoginData";
};

}  // namespace vyr
