/*
 * Supplies small values for requests and events: package name, app version, time zone offset, ad
 * type numbers and random identifiers. The name and version come from JSON content files that are
 * parsed when the shared Package object is built, and the getters then copy its members. The other
 * functions keep no state between calls, apart from a constant lookup table.
 */
#include "backend/VyrUtils.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Content.h"
#include "runtime/base/Json.h"
#include "runtime/base/Random.h"
#include "runtime/base/Run.h"
#include "runtime/base/Text.h"

// Read only once, because every request contains these values.
struct Package {
    // A file that cannot be read gives an empty string, so a missing settings file leaves the name
    // empty and does not stop the caller.
    static std::string TextIn(std::string_view file, std::string_view member) {
        const auto text = Content::Read(file);
        return text ? Json::Parse(*text)[member].AsText() : "";
    }
    std::string name = TextIn("settings.json", "package");
    std::string version = TextIn("texts/build_version.json", "version");
};
static PerRun<Package> package;

std::string VyrUtils::GetPackageName() { return package->name; }
std::string VyrUtils::GetAppVersion() { return package->version; }

// Integer division drops the minutes and rounds toward zero: an offset of 19800 seconds (5:30)
// gives "5", and -12600 seconds (-3:30) gives "-3".
std::string VyrUtils::GetUtcOffsetString() { return std::to_string(Clock::LocalOffset().count() / 3600); }

std::optional<int> VyrUtils::GetAdType(std::string_view name) {
    // Keys must be in lower case, because the name is converted before the lookup. A key with a
    // capital letter would never be found.
    static const std::unordered_map<std::string, int> types{{"rewarded_video", 2},
                                                            {"reward", 2},
                                                            {"rewarded", 2},
                                                            {"interstitial", 1},
                                                            {"inter", 1},
                                                            {"banner", 3},
                                                            {"leader", 3},
                                                            {"banner300x250", 10},
                                                            {"interstitialreward", 4},
                                                            {"rewardinterstitial", 4},
                                                            {"interstitial_reward", 4},
                                                            {"app_open", 6},
                                                            {"appopenad", 6},
                                                            {"native", 5},
                                                            {"native_ad", 5},
                                                            {"mrec", 8},
                                                            {"offerwall", 9},
                                                            {"collapsiblebanner", 7},
                                                            {"collapsible_banner", 7}};
    const auto found = types.find(ToLower(std::string(name)));
    // An unlisted name gives no value, not a default type, so the caller has to handle that case.
    return found == types.end() ? std::nullopt : std::optional(found->second);
}

std::string VyrUtils::NewGuid() {
    std::string guid = Random::Secret(16);
    // Each position counts the hyphens already inserted, so the order must stay ascending. Groups
    // of 8, 4, 4 and 4 digits end at 8, 8+1+4=13, 18 and 23, and the remaining 12 digits form the
    // last group.
    for (const std::size_t place : {8, 13, 18, 23}) guid.insert(place, 1, '-');
    return guid;
}
