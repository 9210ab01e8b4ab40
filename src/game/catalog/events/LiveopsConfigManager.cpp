#include "game/catalog/events/LiveopsConfigManager.h"

#include "game/core/RemoteSettings.h"
#include "runtime/base/Run.h"

static PerRun<Records<LiveopsLine, int>> lines;

void LiveopsConfigManager::LoadConfig() {
    *lines = {};
    lines->Add(RemoteSettings::GetRawConfigArray<LiveopsLine>("ConfigLoopLiveops"), &LiveopsLine::lineId);
}

const std::vector<Found<LiveopsLine>>& LiveopsConfigManager::GetAllLines() { return lines->All(); }

std::vector<LiveopsDelay> LiveopsConfigManager::GetLineOrder(int lineId) {
    const auto line = lines->Find(lineId);
    return line ? line->events : std::vector<LiveopsDelay>();
}
