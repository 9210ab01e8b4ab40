#include <array>

#include "localservice/services/Backend.h"
#include "runtime/base/Files.h"

namespace {

// The build creates their files from localservice/campaigns.
constexpr std::array campaigns{"comet_kitchen", "otter_reef"};

struct Creative {
    int type, partner;  // a request for either type returns both
    const char* ending;
};
constexpr std::array creatives{Creative{1, 1, "_icon.png"}, Creative{4, 5, "_portrait.png"}, Creative{5, 4, "_landscape.png"},
                               Creative{6, 7, "_portrait.webp"}, Creative{7, 6, "_landscape.webp"}};

// Returns the next campaign with its files of this type, or with all files for type 0.
Reply NextCampaign(RecordStore& store, const Request& request, int type) {
    const size_t turn = store.Get("campaign", std::to_string(type)).value_or(0).get<size_t>();
    store.Put("campaign", std::to_string(type), turn + 1);
    const std::string id = campaigns[turn % campaigns.size()];
    Json ads = Json::array();
    for (const Creative& creative : creatives) {
        if (type != 0 && type != creative.type && type != creative.partner) continue;
        const std::string name = id + creative.ending;
        ads.push_back({{"type", creative.type},
                       {"url", "http://" + request.host + "/backend/creatives/" + name},
                       {"name", name},
                       {"installLink", "https://example.com/" + id}});
    }
    return Reply::Of(WithOverrides(store, "campaign", {{"id", id}, {"ads", ads}, {"pknId", "com.example." + id}}));
}

Reply CreativeFile(const std::string& name) {
    for (const std::string id : campaigns)
        for (const Creative& creative : creatives) {
            if (name != id + creative.ending) continue;
            if (const auto file = Files::Read(std::filesystem::read_symlink("/proc/self/exe").parent_path() / "campaigns" / name))
                return {200, *file, name.ends_with(".png") ? "image/png" : "image/webp"};
        }
    return Reply::Error(404, "No such creative");
}

}  // namespace

void AddBackendAds(Routes& routes) {
    routes.Get("/api/ads/getAdSource", RequireLogin([](RecordStore& store, const Request&) {
                   return Reply{200, store.Get("setting", "adSource").value_or(0).dump(), "text/plain"};
               }));
    routes.Get("/api/ads/config", RequireLogin([](RecordStore& store, const Request&) {
                   return Reply::Of(WithOverrides(store, "ads", {{"fileLimitCount", 60}, {"enableFirstRequestAds", true}}));
               }));
    routes.Get("/api/ads/load", RequireLogin([](RecordStore& store, const Request& request) {
                   return NextCampaign(store, request, std::stoi(request.Query("type")));
               }));
    routes.Get("/api/ads/request",
               RequireLogin([](RecordStore& store, const Request& request) { return NextCampaign(store, request, 0); }));
    routes.Post("/api/ads/interact", RequireLogin([](RecordStore& store, const Request& request) {
                    store.Append("impression", "inhouse", request.Body());
                    return Reply{200, "1", "text/plain"};
                }));
    routes.Get("/creatives/", [](RecordStore&, const Request& request) { return CreativeFile(request.rest); });
}
