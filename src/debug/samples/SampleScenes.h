// The scenes that try the backend's client without the game, or make content for it. They keep their data apart, for some of
// them delete it.
#pragma once

#include "runtime/base/Standard.h"

inline bool IsSampleScene(std::string_view name) {
    constexpr std::string_view names[] = {"MainSampleScene",  "SampleAdsScene", "LeaderBoardScene", "TestNotification", "VyrSampleScene",
                                          "VyrDurationScene", "TestEventBatch", "TestSetting",      "BrickLevelTool"};
    return std::ranges::find(names, name) != std::end(names);
}
