// Notifications with data to claim. Every player can claim each of them once.
#include "localservice/services/players/Players.h"

namespace {

Json NewNotice(const std::string& id, const std::string& title, Json customData) {
    return {{"id", id},
            {"campaignId", "island"},
            {"title", title},
            {"body", ""},
            {"imageUrl", ""},
            {"lang", "en"},
            {"customData", std::move(customData)}};
}

Json UnclaimedNotices(RecordStore& store, const std::string& player) {
    std::vector<Json> all;
    for (const char* sample : {"68d5fcaf7f2bbe1dccbb4fb2", "68d60cbd7f2bbe1dccbd7147", "68d60cbd7f2bbe1dccbd7149"})
        all.push_back(NewNotice(sample, "A sample", {{"sample", sample}}));
    for (const auto& notice : store.All("notice")) all.push_back(notice.value);
    std::erase_if(all, [&](const Json& notice) { return store.Get("noticed/" + player, notice["id"]).has_value(); });
    return all;
}

Json ClaimNotices(RecordStore& store, const std::string& player, const Json& ids, int64_t now) {
    Json claimed = Json::array();
    for (const Json& notice : UnclaimedNotices(store, player)) {
        if (std::find(ids.begin(), ids.end(), notice["id"]) == ids.end()) continue;
        store.Put("noticed/" + player, notice["id"], now);
        claimed.push_back(notice);
    }
    return claimed;
}

}  // namespace

void AddNotices(Routes& routes) {
    routes.Get("/api/user/notification/datas", WithPlayerId([](RecordStore& store, const std::string& player, const Request&) {
                   return Reply::Of(UnclaimedNotices(store, player));
               }));
    routes.Get("/api/user/notification/claim/", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   const Json claimed = ClaimNotices(store, player, Json::array({request.rest}), request.now);
                   return claimed.empty() ? Reply{} : Reply::Of(claimed[0]);
               }));
    routes.Post("/api/user/notification/claims", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                    return Reply::Of(ClaimNotices(store, player, request.Body(), request.now));
                }));
}

std::vector<Command> NoticeCommands() {
    return {{"comeback", "REWARD", 1, 1, R"(gives every player a comeback gift, such as [{"id":"ss_000","count":20}])",
             [](RecordStore& store, const Words& words) {
                 const std::string id = "notice-" + std::to_string(store.All("notice").size() + 1);
                 const Json reward = RewardIn(Json::parse(words[0]));
                 store.Append("notice", id, NewNotice(id, "Welcome back", {{"push_reward_comeback", reward.dump()}}));
                 return std::string();
             }}};
}
