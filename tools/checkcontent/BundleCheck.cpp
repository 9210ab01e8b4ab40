#include "BundleCheck.h"

#include <regex>

namespace {
std::string Match(const std::string& text, const std::regex& pattern) {
    std::smatch found;
    return std::regex_search(text, found, pattern) ? found.str(1) : "";
}

// Returns the id of the thing that this picture belongs to: "b_3" for "Gameplay/b_3x1.png".
std::string IdOfPicture(const std::string& key) {
    static const std::regex picture(R"(^Gameplay/(\w+?)(x\d+)?\.png$)");
    return Match(key, picture);
}
}

// Maps refer to a sprite by its thing's id, and scenes to a sheet without its single sprites.
void BundleCheck::AddSprite(const std::string& tag, const std::string& key, const Place& place) {
    sprites.try_emplace(key, Bundled{tag, place});
    if (const std::size_t end = key.find(".png["); end != std::string::npos) sprites.try_emplace(key.substr(0, end), Bundled{tag, place});
    if (const std::string id = IdOfPicture(key); !id.empty()) sprites.try_emplace("objects/" + id, Bundled{tag, place});
}

void BundleCheck::AddMention(const std::string& path, const std::string& word, const Place& place) { files[path].try_emplace(word, place); }

void BundleCheck::Run() {
    for (const auto& [key, sprite] : sprites) CheckKey(key, sprite);
    std::set<std::string> named;
    for (const auto& [path, mentions] : files)
        for (const std::string& other : FilesNamedBy(path)) named.insert(other);
    for (const auto& [path, mentions] : files)
        if (!named.contains(path)) Follow(path, IslandOf(path), path);
}

void BundleCheck::CheckKey(const std::string& key, const Bundled& sprite) {
    const std::string id = IdOfPicture(key);
    const bool isOfAThing = std::ranges::any_of(Names::Kinds{"resource", "building", "item", "decoration", "animal", "plant"},
                                                [&](std::string_view kind) { return names.Has(kind, id); });
    if (key.starts_with("Icons/") || key.starts_with("Travel/") || (isOfAThing && HomeOf(id) != sprite.tag))
        names.Complain(sprite.place, "\"" + key + "\" is also shown outside of " + sprite.tag + ", so it belongs in a page of art/");
}

std::string BundleCheck::HomeOf(const std::string& id) const {
    static const std::regex catalogue(R"(texts/(Map_\d+)/)");
    for (const std::string_view kind : {"resource", "building"})
        if (const Place* place = names.PlaceOf(kind, id)) return Match(place->file, catalogue);
    return "";
}

std::string BundleCheck::IslandOf(const std::string& path) const {
    static const std::regex island(R"(^(?:scenes/MAP|islands/island)_(\d+)\.)"), thing(R"(^templates/objects/(\w+?)(_flipX)?\.xml)");
    const std::string number = Match(path, island);
    return number.empty() ? HomeOf(Match(path, thing)) : "Map_" + number;
}

std::vector<std::string> BundleCheck::FilesNamedBy(const std::string& path) const {
    std::vector<std::string> named;
    for (const auto& [word, place] : files.at(path))
        for (std::string other : {"templates/" + word + ".xml", "animations/" + word + ".json"})
            if (other != path && files.contains(other)) named.push_back(std::move(other));
    return named;
}

void BundleCheck::Follow(const std::string& path, const std::string& island, const std::string& start) {
    if (!followed.emplace(path, island).second) return;
    for (const auto& [word, place] : files.at(path))
        if (const auto sprite = sprites.find(word); sprite != sprites.end() && sprite->second.tag != island)
            names.Complain(place, "\"" + word + "\" needs the bundle " + sprite->second.tag + ", but is shown by " + start);
    for (const std::string& other : FilesNamedBy(path)) Follow(other, island, start);
}
