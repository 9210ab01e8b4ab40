// How timed events read their configurations, and what the rewards written there mean.
#pragma once

#include "game/catalog/Found.h"
#include "game/core/CountObject.h"
#include "game/core/JsonHelper.h"

class LiveopsUtils {
public:
    // The remote text as the service holds it, also before this start's fetch; without one the packaged text
    // "Config/<key>". A remote text that cannot be read gives none.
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

    // What the player really gets, where a configuration names an item, a resource of the map ("r_21", which means what it
    // drops), or a box of random tools ("box_tool_random") of that worth in gems. A box is drawn anew at each call, so expand it once, when
    // it is owed.
    static std::vector<CountObject> FormatRewards(const std::vector<CountObject>& rewards);
    // The same as it is shown beforehand: nobody knows yet what will be in a box.
    static std::vector<CountObject> Announced(const std::vector<CountObject>& rewards);
    static bool IsToolBox(std::string_view id);

private:
    static std::string RemoteText(const std::string& key);
    static std::string PackagedText(const std::string& key);
    static void WarnAbout(const std::string& key, const std::exception& error);
};
