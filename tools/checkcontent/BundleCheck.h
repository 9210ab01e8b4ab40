// Checks that a bundle's sprites are used only on its own island, because only there the bundle is certain to be
// on the device. Other islands, popups, and things that travel with the player must not use them.
#pragma once

#include "Names.h"

class BundleCheck {
public:
    explicit BundleCheck(Names& names) : names(names) {}

    // A sprite of "art/bundles/<tag>.json".
    void AddSprite(const std::string& tag, const std::string& key, const Place& place);
    // Adds a possible name in a scene, template, animation or map. `path` is its content path, such as "templates/objects/r_50.xml".
    void AddMention(const std::string& path, const std::string& word, const Place& place);
    // Called after all files have been read.
    void Run();

private:
    struct Bundled {
        std::string tag;
        Place place;
    };
    using Mentions = std::map<std::string, Place>;

    void CheckKey(const std::string& key, const Bundled& sprite);
    // Returns the bundle of the island whose catalogue has this resource or building; empty for anything else.
    std::string HomeOf(const std::string& id) const;
    // Returns the bundle of a file's island, for scenes, maps, and things from an island's catalogue; else empty.
    std::string IslandOf(const std::string& path) const;
    std::vector<std::string> FilesNamedBy(const std::string& path) const;
    void Follow(const std::string& path, const std::string& island, const std::string& start);

    Names& names;
    std::map<std::string, Bundled> sprites;  // by the names that files use
    std::map<std::string, Mentions> files;
    std::set<std::pair<std::string, std::string>> followed;  // file and island
};
