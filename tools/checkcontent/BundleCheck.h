// A bundle's pictures are on the device only for sure while the player is on its island. So nothing else may show them:
// no other island, no popup, no catalogue of things that travel with the player.
#pragma once

#include "Names.h"

class BundleCheck {
public:
    explicit BundleCheck(Names& names) : names(names) {}

    // A sprite of "art/bundles/<tag>.json".
    void AddSprite(const std::string& tag, const std::string& key, const Place& place);
    // A scene, template, motion or map by its content path, such as "templates/objects/r_50.xml", and all that it names.
    void AddMention(const std::string& path, const std::string& word, const Place& place);
    // When all files are read.
    void Run();

private:
    struct Bundled {
        std::string tag;
        Place place;
    };
    using Mentions = std::map<std::string, Place>;

    void CheckKey(const std::string& key, const Bundled& sprite);
    // The bundle of the island whose catalogue has this resource or building; empty for all else.
    std::string HomeOf(const std::string& id) const;
    // Where a file is shown by itself, and not because another one names it; empty: anywhere.
    std::string IslandOf(const std::string& path) const;
    std::vector<std::string> FilesNamedBy(const std::string& path) const;
    void Follow(const std::string& path, const std::string& island, const std::string& start);

    Names& names;
    std::map<std::string, Bundled> sprites;  // by what files call them
    std::map<std::string, Mentions> files;
    std::set<std::pair<std::string, std::string>> followed;  // file and island
};
