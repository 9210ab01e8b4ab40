// The scenes that test the backend client without the game, or create content. They have a data folder of their own, because some of them
// delete their data.
#pragma once

#include "runtime/base/Standard.h"

inline bool IsSampleScene(std::string_view name) {
    constexpr std::string_view names[] = {"MainSampleScene",  "SampleAdsScene", "LeaderBoardScene", "TestNotification", "VyrSampleScene",
                                          "VyrDurationScene", "TestEventBatch", "TestSetting",      "BrickLevelTool"};
    return std::ranges::find(names, name) != std::end(names);
}
