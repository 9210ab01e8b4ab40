// The remote configuration's values: one text file per key in the state folder, so that an editor will do.
#pragma once

#include <filesystem>
#include <string>

#include "localservice/Store.h"

class RemoteConfigFolder {
public:
    explicit RemoteConfigFolder(const Store& store) : folder(store.Folder() / "remoteconfig") {}

    void Set(const std::string& key, const std::string& text);
    void Remove(const std::string& key);
    Json Values() const;

private:
    std::filesystem::path FileOf(const std::string& key) const;

    std::filesystem::path folder;
};
