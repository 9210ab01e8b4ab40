// The remote configuration's values: one text file per key in the state folder, so that an editor will do.
#pragma once

#include <filesystem>
#include <string>

#include "localservice/Store.h"

class RemoteConfigFolder {
public:
    explicit RemoteConfigFolder(const Store& store) : folder(store.Folder() / "remoteconfig") {}

    // A new folder begins with the switches that have no packaged value and that the game is meant to be played with.
    void Furnish();
    void Set(const std::string& key, const std::string& text);
    void Remove(const std::string& key);
    Json Values() const;

private:
    std::filesystem::path FileOf(const std::string& key) const;

    std::filesystem::path folder;
};
