/*
 * Measures durations as differences of the client's play-second count, which stands still during
 * pauses. A stopwatch holds earlier seconds plus the time since its start. Saving folds the second
 * part into the first and stops it; the return from a pause starts it again. OnLoadGame reads the
 * saved sums, and the stopwatches continue from there.
 */
#include "backend/VyrDuration.h"

#include "backend/VyrClient.h"
#include "runtime/base/Preferences.h"

static int TimeCount() {
    const VyrClient* client = VyrClient::GetInstance();
    return client ? client->TimeCount() : 0;
}

VyrDuration::Watch* VyrDuration::Find(std::string_view key) {
    const auto found = std::ranges::find(watches, key, &Watch::key);
    return found == watches.end() ? nullptr : &*found;
}

bool VyrDuration::Exist(std::string_view key) const { return std::ranges::find(watches, key, &Watch::key) != watches.end(); }

void VyrDuration::Start(std::string_view key) {
    if (mode == VyrDurationMode::SingleKey) {
        lastKey = key;
        ClearAll();
    }
    Set(key, 0);
}

void VyrDuration::Set(std::string_view key, float seconds) {
    Watch* watch = Find(key);
    if (!watch) watch = &watches.emplace_back(Watch{std::string(key), 0, {}});
    watch->seconds = seconds;
    watch->startedAt = TimeCount();
}

int VyrDuration::GetDuration(std::string_view key) {
    const Watch* watch = Find(key);
    if (!watch) return 0;
    const int running = watch->startedAt ? TimeCount() - *watch->startedAt : 0;
    // Rounds to the nearest second: 12.6 stored and 5 running give 18.
    return int(std::nearbyint(watch->seconds + float(running)));
}

int VyrDuration::End(std::string_view key) {
    const int seconds = GetDuration(key);
    RemoveKey(key);
    return seconds;
}

int VyrDuration::GetLastDuration() { return End(lastKey); }

void VyrDuration::RemoveKey(std::string_view key) {
    // Erasing moves elements while it compares, and `key` may be a view of one element's text,
    // hence the copy.
    std::erase_if(watches, [key = std::string(key)](const Watch& watch) { return watch.key == key; });
}

void VyrDuration::OnLoadGame() {
    const std::string text = keyData.empty() ? "" : Preferences::GetText(keyData);
    if (text.empty()) return;
    try {
        const Json stored = Json::Parse(text);
        // Follows the parsing, so unreadable text leaves the present stopwatches as they are.
        ClearAll();
        for (const auto& [key, seconds] : stored.Members()) Set(key, float(seconds.AsDouble()));
    } catch (const std::exception& error) {
        LogError(std::string("VyrDuration From Cache: ") + error.what());
    }
}

void VyrDuration::OnAppPause(bool paused) {
    if (paused) SaveAllData();
    else Restart();
}

void VyrDuration::Restart() {
    for (Watch& watch : watches) watch.startedAt = TimeCount();
}

void VyrDuration::SaveAllData() {
    Json stored = Json::Object{};
    for (std::size_t i = 0; i < watches.size(); ++i) {
        // Read before the start is cleared, as it depends on it: 40 seconds started at count 100
        // become 70 at count 130.
        const int seconds = GetDuration(watches[i].key);
        watches[i].seconds = float(seconds);
        watches[i].startedAt.reset();
        stored.Set(watches[i].key, double(seconds));
    }
    if (!keyData.empty()) Preferences::SetText(keyData, stored.ToText());
}
