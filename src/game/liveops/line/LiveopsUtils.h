// Reads the configurations of timed events, and converts the rewards written in them.
#pragma once

#include "game/catalog/Found.h"
#include "game/core/CountObject.h"
#include "game/core/JsonHelper.h"

class LiveopsUtils {
public:
    // Returns the configuration from the remote text, even if it was fetched in an earlier run, or else from the
    // packaged text "Config/<key>". Returns nothing if the remote text is invalid.
    template<class T> static Found<T> GetConfig(const std::string& key) {
        const std::string remote = RemoteText(key);
        if (remote.empty()) return LoadConfigFromResources<T>(key);
        try {
            return Found<T>(JsonHelper::RecordFromJson<T>(remote));
        } catch (const std::exception& error) {
            WarnAbout(key, error);
            return {};
        }
    }
    template<class T> static Found<T> LoadConfigFromResources(const std::string& key) {
        const std::string packaged = PackagedText(key);
        return packaged.empty() ? Found<T>() : Found<T>(JsonHelper::RecordFromJson<T>(packaged));
    }

    // Returns the items that the player really gets. A reward may be an item, a resource of the map ("r_21": what it
    // drops), or a box of random tools ("box_tool_random") with the given value in gems. A box is drawn anew at each
    // call, so call this only once, when the reward is granted.
    static std::vector<CountObject> FormatRewards(const std::vector<CountObject>& rewards);
    // Returns the rewards for display in advance: a box of tools stays a box, because its content is not drawn yet.
    static std::vector<CountObject> PreviewOf(const std::vector<CountObject>& rewards);
    static bool IsToolBox(std::string_view id);

private:
    static std::string RemoteText(const std::string& key);
    static std::string PackagedText(const std::string& key);
    static void WarnAbout(const std::string& key, const std::exception& error);
};
