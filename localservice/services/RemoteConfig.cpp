#include <algorithm>
#include <cctype>
#include <fstream>
#include <sstream>
#include <stdexcept>

#include "localservice/services/EventCalendar.h"
#include "localservice/services/Services.h"
#include "runtime/base/Files.h"

namespace {
// One text file for each key, so that it can be changed in any editor.
std::filesystem::path ValuesFolder(const RecordStore& store) { return store.Folder() / "remoteconfig"; }

std::filesystem::path FileOfKey(const RecordStore& store, const std::string& key) {
    const bool plain = std::ranges::all_of(
        key, [](unsigned char letter) { return std::isalnum(letter) || letter == '_' || letter == '.' || letter == '-'; });
    if (!plain || key.empty()) throw std::invalid_argument("a key may only contain letters, digits, \"_\", \".\" and \"-\"");
    return ValuesFolder(store) / (key + ".txt");
}

// Creates the folder, with the recommended values of switches for which the game has no packaged value.
void CreateDefaultValues(const RecordStore& store) try {
    if (std::filesystem::create_directory(ValuesFolder(store))) Files::Write(FileOfKey(store, "panel_reward_ads_full"), "true");
} catch (const std::exception&) {}  // the game must also run when the disk is full

Json AllValues(const RecordStore& store) {
    Json values = Json::object();
    if (!std::filesystem::exists(ValuesFolder(store))) return values;
    for (const auto& entry : std::filesystem::directory_iterator(ValuesFolder(store))) {
        if (entry.path().extension() != ".txt") continue;
        std::ostringstream text;
        text << std::ifstream(entry.path(), std::ios::binary).rdbuf();
        values[entry.path().stem().string()] = text.str();
    }
    return values;
}
}  // namespace

void AddRemoteConfig(Routes& routes, RecordStore& store) {
    CreateDefaultValues(store);
    routes.Get("/values", [](RecordStore& store, const Request& request) {
        Json values = AllValues(store);
        const Json windows = EventCalendar(store).WindowsAt(request.now);
        if (!values.contains("config_event_setting")) values["config_event_setting"] = windows.dump();
        if (!values.contains("ConfigAlbumDialog")) values["ConfigAlbumDialog"] = EventCalendar::DialogsOf(windows).dump();
        return Reply::Of(values);
    });
}

std::vector<Command> RemoteConfigCommands() {
    return {
        {"set", "KEY TEXT", 2, 2, "sets a key of the remote configuration",
         [](RecordStore& store, const Words& words) {
             CreateDefaultValues(store);
             Files::Write(FileOfKey(store, words[0]), words[1]);
             return std::string();
         }},
        {"unset", "KEY", 1, 1, "removes a key from the remote configuration",
         [](RecordStore& store, const Words& words) {
             if (!std::filesystem::remove(FileOfKey(store, words[0]))) throw std::invalid_argument("there is no key " + words[0]);
             return std::string();
         }},
    };
}
