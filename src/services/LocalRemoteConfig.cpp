/*
 * Holds configuration values in three stages: defaults, fetched and active. Fetch fills the
 * second, Activate copies it to the third, and Text reads the active values and then the defaults.
 * SetDefaults and Activate also save all three, so the values last activated are in use again at
 * the next start, before any request.
 */
#include "services/LocalRemoteConfig.h"

#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/Worker.h"
#include "services/HttpHelpers.h"

static std::filesystem::path File() { return Files::DataFolder() / "RemoteConfig.json"; }

LocalRemoteConfig::LocalRemoteConfig(std::string address) : address(std::move(address)) {
    try {
        // The stored object is replaced only after the whole text was read, so a damaged file
        // leaves all stages empty.
        if (const auto text = Files::Read(File())) *kept = FromJson<Kept>(*text);
    } catch (const std::exception& error) {
        LogWarning(std::string("[LocalRemoteConfig] stored values ignored: ") + error.what());
    }
}

void LocalRemoteConfig::Persist() const {
    Worker::Do([file = File(), text = ToJson(*kept)] { Files::Write(file, text); });
}

void LocalRemoteConfig::CheckDependencies(std::function<void(const std::string& status)> then) {
    MainThread::Post([then = std::move(then)] { then("available"); });
}

void LocalRemoteConfig::SetDefaults(Values values, std::function<void()> then) {
    kept->defaults = std::move(values);
    Persist();
    MainThread::Post(std::move(then));
}

void LocalRemoteConfig::Fetch(std::function<void(const std::string& fault)> then) {
    // The lambda shares `kept`, so the answer can be stored even if this object is gone by then.
    Http::Send({.url = address + "/values", .timeoutSeconds = 60}, [kept = kept, then = std::move(then)](const HttpAnswer& answer) {
        if (!answer.IsSuccess()) return then(ErrorText(answer));
        const auto values = Json::TryParse(answer.body);
        if (!values || !values->IsObject()) return then("invalid response");
        // Text does not see these values before Activate, and they are not saved until the next
        // Persist.
        ReadJson(*values, kept->fetched);
        then("");
    });
}

void LocalRemoteConfig::Activate(std::function<void()> then) {
    kept->active = kept->fetched;
    Persist();
    MainThread::Post(std::move(then));
}

std::string LocalRemoteConfig::Text(const std::string& key) const {
    // If a key has the default "1" and the active value "2", the result is "2"; a key missing from
    // the active values falls back to "1".
    for (const Values* values : {&kept->active, &kept->defaults})
        if (const auto found = values->find(key); found != values->end()) return found->second;
    return "";
}
