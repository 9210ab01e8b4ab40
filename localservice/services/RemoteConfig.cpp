#include <algorithm>
#include <cctype>
#include <fstream>
#include <sstream>
#include <stdexcept>

#include "localservice/services/EventCalendar.h"
#include "localservice/services/RemoteConfigFolder.h"
#include "localservice/services/Services.h"

void AddRemoteConfig(Routes& routes, Store& store) {
    RemoteConfigFolder(store).Furnish();
    routes.Get("/values", [&store](const Request& request) {
        Json values = RemoteConfigFolder(store).Values();
        const Json windows = EventCalendar(store).WindowsAt(request.now);
        if (!values.contains("config_event_setting")) values["config_event_setting"] = windows.dump();
        if (!values.contains("ConfigAlbumDialog")) values["ConfigAlbumDialog"] = EventCalendar::DialogsOf(windows).dump();
        return Reply::Of(values);
    });
}

std::filesystem::path RemoteConfigFolder::FileOf(const std::string& key) const {
    const bool plain = std::ranges::all_of(
        key, [](unsigned char letter) { return std::isalnum(letter) || letter == '_' || letter == '.' || letter == '-'; });
    if (!plain || key.empty()) throw std::invalid_argument("a key is made of letters, digits, \"_\", \".\" and \"-\"");
    return folder / (key + ".txt");
}

void RemoteConfigFolder::Furnish() {
    std::error_code ignored;
    if (std::filesystem::create_directory(folder, ignored)) Set("panel_reward_ads_full", "true");
}

void RemoteConfigFolder::Set(const std::string& key, const std::string& text) {
    std::filesystem::create_directories(folder);
    std::ofstream(FileOf(key), std::ios::binary) << text;
}

void RemoteConfigFolder::Remove(const std::string& key) { std::filesystem::remove(FileOf(key)); }

Json RemoteConfigFolder::Values() const {
    Json values = Json::object();
    if (!std::filesystem::exists(folder)) return values;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        if (entry.path().extension() != ".txt") continue;
        std::ostringstream text;
        text << std::ifstream(entry.path(), std::ios::binary).rdbuf();
        values[entry.path().stem().string()] = text.str();
    }
    return values;
}
