// The players' profiles, stored data, invitations and newsletter subscriptions.
#include <algorithm>
#include <numeric>
#include <random>
#include <sstream>

#include "localservice/services/Backend.h"
#include "localservice/services/OrderBook.h"
#include "localservice/services/players/Players.h"

namespace {

Json TableOf(RecordStore& store, const std::string& kind, const std::string& player) {
    return store.Get(kind, player).value_or(Json::object());
}

// Replaces the given members, and keeps the others.
Reply Merge(RecordStore& store, const std::string& kind, const std::string& player, const Json& members) {
    Json table = TableOf(store, kind, player);
    table.update(members);
    store.Put(kind, player, table);
    return Confirmation();
}

// Returns the members named in "a,b"; all for "".
Json Chosen(const Json& table, const std::string& names) {
    if (names.empty()) return table;
    Json chosen = Json::object();
    std::istringstream list(names);
    for (std::string name; std::getline(list, name, ',');)
        if (table.contains(name)) chosen[name] = table[name];
    return chosen;
}

Reply SetProperties(RecordStore& store, const std::string& player, const Request& request) {
    return Merge(store, "profile", player, request.Body());
}

// Returns the player's payments in dollars. The store knows only devices; a token's login is "<game>/<device>".
Json PurchasesOf(RecordStore& store, const std::string& token) {
    const std::string login = store.Get("token", token).value();
    const std::vector<int> cents = OrderBook(store).CentsPaidBy(login.substr(login.find('/') + 1));
    const double revenue = std::accumulate(cents.begin(), cents.end(), 0.0) / 100;
    return {{"iapRevenue", revenue},
            {"iapCount", cents.size()},
            {"maxIAP", cents.empty() ? 0 : std::ranges::max(cents) / 100.0},
            {"avgIAP", cents.empty() ? 0 : revenue / double(cents.size())}};
}

Reply GetProperties(RecordStore& store, const std::string& player, const Request& request) {
    Json profile = ProfileOf(store, player);
    if (!request.Query("fields").empty()) return Reply::Of(Chosen(profile, request.Query("fields")));
    profile.update({{"id", player}, {"data", TableOf(store, "custom", player)}});
    profile.update(PurchasesOf(store, request.token));
    return Reply::Of(profile);
}

Reply NoteOrigin(RecordStore& store, const std::string& player, const Request& request) {
    return Merge(store, "origin", player, request.query);
}

std::string InviteCodeOf(RecordStore& store, const std::string& player) {
    if (const auto known = store.Get("invite", player)) return *known;
    static const std::string letters = "abcdefghjkmnpqrstuvwxyz23456789";
    std::random_device random;
    std::string code;
    while (code.size() < 8) code += letters[random() % letters.size()];
    store.Put("invite", player, code);
    return code;
}

// If the player came by another player's link, counts them as invited, but only once.
Reply NoteReferrer(RecordStore& store, const std::string& player, const Request& request) {
    std::string referrer = request.Query("referrer") + "&inviteCode=" + request.Query("inviteCode");
    for (char& letter : referrer) letter = char(std::tolower(static_cast<unsigned char>(letter)));
    for (const auto& invite : store.All("invite")) {
        const bool isNamed = referrer.find("invitecode=" + invite.value.get<std::string>()) != std::string::npos;
        if (isNamed && invite.key != player && !store.Get("invited", player))
            store.Transaction([&] { AddInvitedFriend(store, invite.key, player); });
    }
    return NoteOrigin(store, player, request);
}

enum Subscription { none = 0, subscribed = 1, unsubscribed = 2 };

Reply Unsubscribe(RecordStore& store, const std::string&, const Request& request) {
    const bool isKnown = store.Get("newsletter", request.rest).has_value();
    return isKnown ? Merge(store, "newsletter", request.rest, {{"status", unsubscribed}}) : Confirmation(false);
}

void AddNewsletter(Routes& routes) {
    routes.Post("/api/sendy/subscribe/", WithPlayerId([](RecordStore& store, const std::string&, const Request& request) {
                    if (request.rest.find('@') == std::string::npos) return Confirmation(false);
                    const Json fields = request.body.empty() ? Json::object() : request.Body();
                    return Merge(store, "newsletter", request.rest,
                                 {{"status", subscribed}, {"name", request.Query("name")}, {"fields", fields}});
                }));
    routes.Get("/api/sendy/unsubscribe/", WithPlayerId(Unsubscribe));
    routes.Get("/api/sendy/subscribers/delete/", WithPlayerId([](RecordStore& store, const std::string&, const Request& request) {
                   store.Remove("newsletter", request.rest);
                   return Confirmation();
               }));
    routes.Get("/api/sendy/subscribers/status/", WithPlayerId([](RecordStore& store, const std::string&, const Request& request) {
                   return Reply::Of(TableOf(store, "newsletter", request.rest).value("status", int(none)));
               }));
}

// Routes for data that the backend only stores.
void AddTables(Routes& routes) {
    routes.Post("/api/user/set/custom/data", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                    return Merge(store, "custom", player, request.Body());
                }));
    routes.Get("/api/user/get/custom/data", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Reply::Of(Chosen(TableOf(store, "custom", player), request.Query("keys")));
               }));
    routes.Post("/api/storage/set/data", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                    return Merge(store, "storage", player, request.Body());
                }));
    routes.Get("/api/storage/get/data", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Reply::Of(Chosen(TableOf(store, "storage", player), request.Query("keys")));
               }));
    routes.Delete("/api/storage/delete/data", WithPlayerId([](RecordStore& store, const std::string& player, const Request&) {
                      store.Remove("storage", player);
                      return Confirmation();
                  }));
}

std::string ListPlayers(RecordStore& store, const Words&) {
    std::string lines;
    for (const auto& player : store.All("player")) {
        const std::string id = player.value["id"];
        Json profile = ProfileOf(store, id);
        profile.erase("fcmToken");
        if (profile.contains("receiveData")) profile["receiveData"] = profile["receiveData"].dump().size() > 4;
        lines += Json{{"id", id}, {"profile", profile}, {"custom", TableOf(store, "custom", id)}, {"origin", TableOf(store, "origin", id)}}
                     .dump() +
                 "\n";
    }
    return lines;
}

std::string PushSave(RecordStore& store, const Words& words) {
    const std::string &player = words[0], &save = words[1];
    ExpectPlayer(store, player);
    if (!save.empty() && !Json::parse(save).contains("mapInitTimeStamps")) throw std::invalid_argument("the file is not a save");
    Merge(store, "profile", player, {{"receiveData", save}});
    return "";
}

}  // namespace

Routes::Answer WithPlayerId(PlayerAnswer answer) {
    return RequireLogin([answer](RecordStore& store, const Request& request) {
        return answer(store, store.Get("player", store.Get("token", request.token).value()).value()["id"], request);
    });
}

void ExpectPlayer(RecordStore& store, const std::string& id) {
    if (std::ranges::none_of(store.All("player"), [&](const auto& player) { return player.value["id"] == id; }))
        throw std::invalid_argument("there is no " + id + "; see \"players\"");
}

Json ProfileOf(RecordStore& store, const std::string& player) { return TableOf(store, "profile", player); }

size_t FriendsOf(RecordStore& store, const std::string& player) {
    return size_t(std::ranges::count_if(store.All("invited"), [&](const auto& guest) { return guest.value == player; }));
}

void AddProfiles(Routes& routes) {
    routes.Post("/api/user/set", WithPlayerId(SetProperties));
    routes.Post("/api/user/set/fcmtoken", WithPlayerId(SetProperties));
    routes.Get("/api/user/properties", WithPlayerId(GetProperties));
    routes.Get("/api/user/update/install-channel", WithPlayerId(NoteOrigin));
    routes.Get("/api/user/update/ua-tracking", WithPlayerId(NoteOrigin));
    routes.Get("/api/user/log/referrer", WithPlayerId(NoteReferrer));
    routes.Get("/api/user/inviteCount", WithPlayerId([](RecordStore& store, const std::string& player, const Request&) {
                   return Reply{200, std::to_string(FriendsOf(store, player))};
               }));
    routes.Get("/api/user/inviteCode", WithPlayerId([](RecordStore& store, const std::string& player, const Request&) {
                   return Reply{200, InviteCodeOf(store, player)};
               }));
    routes.Get("/api/user/inviteLink", WithPlayerId([](RecordStore& store, const std::string& player, const Request&) {
                   return Reply{200, "https://mirel-island.example/join?referrer=inviteCode%3D" + InviteCodeOf(store, player)};
               }));
    routes.Get("/api/app/get-app-remote-config", [](RecordStore& store, const Request& request) {
        const Json values = WithOverrides(store, "values", Json::object());
        return values.contains(request.Query("key")) ? Reply::Of({{"Value", values[request.Query("key")]}}) : Reply{};
    });
    AddTables(routes);
    AddNewsletter(routes);
}

std::vector<Command> ProfileCommands() {
    return {
        {"players", "", 0, 0, "lists the players with their profiles", ListPlayers},
        {"push-save", "PLAYER FILE", 2, 2, "replaces a player's save with this JSON file at the next start; an empty file cancels this",
         PushSave},
    };
}
