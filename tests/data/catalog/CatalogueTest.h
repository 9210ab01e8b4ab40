// Fixture for the catalogues, with only the texts and remote values that the test writes.
#pragma once

#include "game/catalog/ConfigController.h"
#include "game/core/RemoteSettings.h"
#include "services/RemoteConfig.h"
#include "services/Service.h"
#include "tests/support/RunTest.h"

class CatalogueTest : public RunTest {
protected:
    CatalogueTest() {
        StartAnew();
        Text("Config/ConfigMapDatas", R"([{"mapId": 1}, {"mapId": 2, "finalQuest": "q_2_12"}, {"mapId": 3, "finalQuest": "q_3_09"}])");
    }

    void StartAnew() {
        Kill();
        Content::SetFolders({folder / "content"});
    }
    void Text(const std::string& path, std::string_view text) { Files::Write(folder / "content/texts" / (path + ".json"), text); }
    // Sets a value of the remote configuration and activates it. Must be called before Load().
    void Remote(const std::string& key, std::string text) {
        Held(key, std::move(text));
        RemoteSettings::Activate();
    }
    // Sets a value that was fetched in an earlier run.
    void Held(const std::string& key, std::string text) {
        if (!Service<RemoteConfig>::Find()) Service<RemoteConfig>::Use(std::make_unique<Remotes>());
        static_cast<Remotes*>(Service<RemoteConfig>::Find())->texts[key] = std::move(text);
    }
    void Load() { ConfigController().Initialize(); }

private:
    struct Remotes : RemoteConfig {
        std::map<std::string, std::string> texts;
        void CheckDependencies(std::function<void(const std::string&)>) override {}
        void SetDefaults(std::map<std::string, std::string>, std::function<void()>) override {}
        void Fetch(std::function<void(const std::string&)>) override {}
        void Activate(std::function<void()>) override {}
        std::string Text(const std::string& key) const override {
            const auto found = texts.find(key);
            return found == texts.end() ? "" : found->second;
        }
    };
};

// Returns the ids of the records in their order.
template<class T> std::vector<std::string> Ids(const std::vector<T>& records) {
    std::vector<std::string> ids;
    for (const auto& record : records) ids.push_back(record->id);
    return ids;
}
