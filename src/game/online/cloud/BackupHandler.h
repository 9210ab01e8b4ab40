// One category of data that is backed up daily and can be restored: the main game, or a minigame.
#pragma once

#include "runtime/base/Json.h"

// A backup that has been checked and can be applied.
struct RestoredBackup {
    std::function<void()> Apply;                   // replaces the data on the device
    std::map<std::string, std::string> CloudData;  // texts of the user's documents in the cloud, by collection
};

struct BackupHandler {
    std::string Category;
    std::function<std::string()> Capture;                       // returns an empty text if there is nothing valid to back up
    std::function<RestoredBackup(const std::string&)> Prepare;  // throws if the text is not a valid backup

    static BackupHandler OfMainGame();
};

// `getSavePath` returns the collection that currently contains the category's data in the cloud.
template<class T>
BackupHandler CreateBackupHandler(const std::string& category, std::function<std::string()> getSavePath,
                                  std::function<std::shared_ptr<T>()> getData, std::function<bool(const T&)> isValid,
                                  std::function<void(std::shared_ptr<T>)> apply) {
    const auto capture = [=] {
        const std::shared_ptr<T> data = getData();
        return data && isValid(*data) ? ToJson(*data) : std::string();
    };
    const auto prepare = [=](const std::string& text) {
        const Json json = Json::TryParse(text).value_or(Json());
        const auto data = std::make_shared<T>();
        ReadJson(json, *data);
        if (!json.IsObject() || !isValid(*data)) throw WrongValueError("Invalid backup for " + category);
        return RestoredBackup{[=] { apply(data); }, {{getSavePath(), text}}};
    };
    return {category, capture, prepare};
}
