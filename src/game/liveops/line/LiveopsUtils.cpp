#include "game/liveops/line/LiveopsUtils.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/Constants.h"
#include "game/core/RemoteSettings.h"
#include "game/core/TextAssetHolder.h"
#include "game/save/player/DataWrapperItem.h"
#include "runtime/base/Log.h"
#include "services/Analytics.h"

std::string LiveopsUtils::RemoteText(const std::string& key) { return RemoteSettings::RawRemoteText(ReplaceAll(key, "/", "_")); }

std::string LiveopsUtils::PackagedText(const std::string& key) {
    Analytics::Report("load_resources");
    return TextAssetHolder::GetTextAssetContent("Config/" + key);
}

void LiveopsUtils::WarnAbout(const std::string& key, const std::exception& error) {
    if (RemoteSettings::IsNewMistake(ReplaceAll(key, "/", "_")))
        LogWarning("[Liveops] the remote text of " + key + " is unreadable: " + error.what());
}

std::vector<CountObject> LiveopsUtils::FormatRewards(const std::vector<CountObject>& rewards) {
    std::vector<CountObject> items;
    const auto add = [&](const std::vector<CountObject>& more) { std::ranges::copy(more, std::back_inserter(items)); };
    for (const CountObject& reward : rewards) {
        if (reward.id.starts_with("r_")) {
            if (const auto resource = ConfigWrapperResource::GetResourceData(reward.id)) add(resource->rewards);
            else LogError("[Liveops] unknown resource " + reward.id + " in a reward");
        } else if (IsToolBox(reward.id)) add(DataWrapperItem::FormatBoxTool(reward.count));
        else if (reward) items.push_back(reward);
    }
    return items;
}

std::vector<CountObject> LiveopsUtils::PreviewOf(const std::vector<CountObject>& rewards) {
    std::vector<CountObject> shown;
    for (const CountObject& reward : rewards) {
        if (IsToolBox(reward.id)) shown.emplace_back(reward.id, 1);
        else std::ranges::copy(FormatRewards({reward}), std::back_inserter(shown));
    }
    return shown;
}

bool LiveopsUtils::IsToolBox(std::string_view id) { return id.starts_with(Constants::ID::BOX_TOOL_RANDOM_PREFIX); }
