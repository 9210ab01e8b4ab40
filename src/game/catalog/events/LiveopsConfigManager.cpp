#include "game/catalog/events/LiveopsConfigManager.h"

#include "game/core/RemoteSettings.h"
#include "runtime/base/Run.h"
#include "services/Analytics.h"

static PerRun<Records<LiveopsLine, int>> lines;

void LiveopsConfigManager::LoadConfig() {
    const std::string key = "ConfigLoopLiveops";
    if (RemoteSettings::RawRemoteText(key).empty()) Analytics::Report("load_resources");
    *lines = {};
    lines->Add(RemoteSettings::GetRawConfigArray<LiveopsLine>(key), &LiveopsLine::lineId);
}

const std::vector<Found<LiveopsLine>>& LiveopsConfigManager::GetAllLines() { return lines->All(); }

std::vector<LiveopsDelay> LiveopsConfigManager::GetLineOrder(int lineId) {
    const auto line = lines->Find(lineId);
    return line ? line->events : std::vector<LiveopsDelay>();
}
