// Competitions. An event starts when the first player asks for it, and runs for its `hours`. Rewards can be claimed for another
// week. An event at a trigger point starts for each player separately, and again when the player asks for it after that week.
#include "localservice/Ticks.h"
#include "localservice/services/players/Board.h"
#include "localservice/services/players/Players.h"

namespace {

// How an event is selected: by the player's rating, by a trigger point, or, as a season, for everybody.
const std::string byRating = "1", byTrigger = "2", season = "season";
const std::string allTime = "all-time";
constexpr int64_t ticksPerHour = 3600 * ticksPerSecond;

// `scoreType`: the message and the items that bring points; `milestones`: rewards on the way; `best`: the best rival's score.
struct Competition {
    const char* name;
    const char* scoreType;
    const char* milestones;
    int best;
};
constexpr Competition energy{"Energy", "2|ss_000,1", "500,ss_000,40|1200,ss_001,4|2000,ss_000,80|3000,ss_001,8", 4500};
constexpr Competition stars{"Stars", "1|ss_999,1", "", 14'000};
constexpr Competition garden{"Garden", "1|ss_996,1", "", 900};

const Competition& CompetitionNamed(const std::string& name) {
    for (const Competition* known : {&energy, &stars, &garden})
        if (name == known->name) return *known;
    throw std::invalid_argument("the competition must be Energy, Stars or Garden");
}

Json NewEvent(const std::string& id, const std::string& kind, const std::string& condition, int hours, const Competition& competition) {
    const auto prize = [](const char* ranks, const char* reward) { return Json{{"topRange", ranks}, {"reward", reward}}; };
    return {{"id", id},
            {"kind", kind},
            {"condition", condition},
            {"hours", hours},
            {"scoreType", competition.scoreType},
            {"eventType", 1},
            {"milestones", competition.milestones},
            {"eventName", competition.name},
            {"best", competition.best},
            {"rewards",
             {prize("1|1", "ss_000,250|ss_001,25|pb_pick_1,1"), prize("2|2", "ss_000,180|ss_001,18"), prize("3|3", "ss_000,130|ss_001,12"),
              prize("4|10", "ss_000,80|ss_001,6"), prize("11|100", "ss_000,40|ss_001,2")}}};
}

// Events that exist without an operator command. The sample scenes need one at a level that every new player reaches.
std::vector<Json> StandingEvents(const RecordStore& store) {
    std::vector<Json> standing{NewEvent("energy-cup", byTrigger, "level17", 72, energy),
                               NewEvent("star-cup", byTrigger, "level21", 72, stars), NewEvent("weekly-cup", byRating, "20", 168, stars),
                               NewEvent("season-1", season, "", 672, stars)};
    // One in each garden, from its fifth day on.
    for (const std::string number : {"1", "2", "3"})
        standing.push_back(NewEvent("garden-cup-" + number, byTrigger, "garden" + number + "_1", 96, garden));
    if (store.Folder().parent_path().filename() == "samples")
        standing.push_back(NewEvent("64acb5dec17ff6e545ff099b", byTrigger, "level7", 72, stars));
    return standing;
}

std::string TimesOf(const std::string& id) { return "ranking-times/" + id; }

// Returns the event with the times that apply to the player.
std::optional<Json> EventOf(RecordStore& store, const std::string& id, const std::string& player) {
    auto event = store.Get("ranking", id);
    if (!event || (*event)["kind"] != byTrigger) return event;
    for (const char* time : {"startTime", "endTime", "endClaimTime"}) event->erase(time);
    if (const auto own = store.Get(TimesOf(id), player)) event->update(*own);
    return event;
}

std::vector<Json> EventsOf(RecordStore& store, const std::string& kind, const std::string& player) {
    for (const Json& standing : StandingEvents(store))
        if (!store.Get("ranking", standing["id"])) store.Put("ranking", standing["id"], standing);
    std::vector<Json> events;
    for (const auto& event : store.All("ranking"))
        if (event.value["kind"] == kind) events.push_back(EventOf(store, event.key, player).value());
    return events;
}

void Begin(RecordStore& store, Json& event, const std::string& player, int64_t now) {
    const int64_t end = now + event["hours"].get<int64_t>() * ticksPerHour;
    const Json times{{"startTime", now}, {"endTime", end}, {"endClaimTime", end + 7 * 24 * ticksPerHour}};
    event.update(times);
    if (event["kind"] == byTrigger) store.Put(TimesOf(event["id"]), player, times);
    else store.Put("ranking", event["id"], event);
}

bool HasEnded(const Json& event, int64_t now) { return event.contains("endTime") && event["endTime"] <= now; }

// Removes all scores, claims and individual times of an event.
void ForgetPlayers(RecordStore& store, const std::string& id) {
    Board::Clear(store, id);
    store.RemoveAll(TimesOf(id));
    for (const auto& player : store.All("player")) store.Remove("claimed/" + player.value["id"].get<std::string>(), id);
}

// Returns the events that are not over, in the game's format, and starts new ones.
Json Running(RecordStore& store, const std::string& player, const std::string& kind, int64_t now,
             const std::function<bool(const std::string& condition)>& isMet) {
    Json running = Json::array();
    for (Json& event : EventsOf(store, kind, player)) {
        if (!isMet(event["condition"])) continue;
        if (kind == byTrigger && event.contains("endClaimTime") && event["endClaimTime"].get<int64_t>() <= now) {
            Board::RemoveScore(store, event["id"], player);
            store.Remove("claimed/" + player, event["id"]);
            event.erase("endTime");
        }
        if (HasEnded(event, now)) continue;
        if (!event.contains("endTime")) Begin(store, event, player, now);
        if (kind == byTrigger) event["triggerPoint"] = event["condition"];
        else event.erase("eventName");
        for (const char* ours : {"kind", "condition", "hours", "startTime", "best"}) event.erase(ours);
        running.push_back(event);
    }
    return running;
}

// Returns the current scores. The rivals' scores grow with time.
Board BoardNow(RecordStore& store, const std::string& id, const std::string& player, int64_t now) {
    const auto event = EventOf(store, id, player);
    if (!event || !event->contains("startTime")) return Board(store, id, player);
    const int64_t start = (*event)["startTime"], end = (*event)["endTime"];
    return Board(store, id, player, std::clamp(double(now - start) / double(end - start), 0.0, 1.0));
}

bool Score(RecordStore& store, const std::string& player, const std::string& eventId, int64_t score, int64_t now) {
    const auto event = EventOf(store, eventId, player);
    const bool isRunning = event && event->contains("endTime") && !HasEnded(*event, now);
    if (isRunning) Board::SetScore(store, eventId, player, score);
    return isRunning;
}

Reply UpdateScore(RecordStore& store, const std::string& player, const Request& request) {
    const Json body = request.Body();
    return Confirmation(Score(store, player, body.at("eventId"), body.at("score"), request.now));
}

bool CanClaim(RecordStore& store, const std::string& player, const Json& event, int64_t now) {
    return HasEnded(event, now) && event["endClaimTime"] > now && !store.Get("claimed/" + player, event["id"]) &&
           Board(store, event["id"], player).HasPlayer();
}

Reply Claim(RecordStore& store, const std::string& player, const Request& request) {
    const auto event = EventOf(store, request.rest, player);
    if (!event || !CanClaim(store, player, *event, request.now)) return Confirmation(false);
    store.Put("claimed/" + player, request.rest, request.now);
    return Confirmation();
}

std::string RewardOf(const Json& event, int rank) {
    for (const Json& reward : event["rewards"]) {
        const std::string ranks = reward["topRange"];
        if (std::stoi(ranks) <= rank && rank <= std::stoi(ranks.substr(ranks.find('|') + 1))) return reward["reward"];
    }
    return "";
}

Reply Finishes(RecordStore& store, const std::string& player, const std::string& kind, int64_t now) {
    Json finished = Json::array();
    for (const Json& event : EventsOf(store, kind, player)) {
        if (!CanClaim(store, player, event, now)) continue;
        const Board board(store, event["id"], player);
        finished.push_back({{"id", event["id"]},
                            {kind == season ? "rank" : "top", board.Rank()},
                            {"reward", RewardOf(event, board.Rank())},
                            {"milestones", event["milestones"]},
                            {"topPlayerRawDatas", kind == season ? board.LeaderboardRows() : board.EventRows()}});
    }
    return Reply::Of(finished);
}

Reply FindEvents(RecordStore& store, const std::string& player, const Request& request) {
    if (request.Query("rankingType") == byRating) {
        const double rating = std::stod(request.Query("ratingPoint"));
        const auto isMet = [&](const std::string& least) { return rating >= std::stod(least); };
        return Reply::Of(Running(store, player, byRating, request.now, isMet));
    }
    const auto isMeant = [&](const std::string& trigger) { return trigger == request.Query("triggerPoint"); };
    const Json found = Running(store, player, byTrigger, request.now, isMeant);
    return found.empty() ? Reply{} : Reply::Of(found[0]);
}

Reply PastSeasons(RecordStore& store, const std::string& player, const Request& request) {
    Json past = Json::array();
    for (const Json& event : EventsOf(store, season, player)) {
        if (!HasEnded(event, request.now) || past.size() >= std::stoul(request.Query("eventLimit"))) continue;
        past.push_back({{"startTime", event["startTime"]},
                        {"endTime", event["endTime"]},
                        {"claimAtTime", store.Get("claimed/" + player, event["id"]).value_or(0)},
                        {"leaderboard", Board(store, event["id"], player).LeaderboardRows(std::stoul(request.Query("userLimit")))}});
    }
    return Reply::Of(past);
}

// The leaderboard of a season, or the permanent one if none is named.
Reply Leaderboard(RecordStore& store, const std::string& player, const Request& request) {
    Board board = BoardNow(store, request.query.contains("eventId") ? request.Query("eventId") : allTime, player, request.now);
    if (request.path.ends_with("country")) board.KeepCountry();
    if (request.path.ends_with("friend")) board.KeepFriends(request.Body().at("facebookIds"));
    return Reply::Of(board.Leaderboard());
}

// The rivals get stronger with the level of the race.
Reply Bots(RecordStore&, const std::string&, const Request& request) {
    const int level = std::clamp(std::stoi(request.Query("level")), 1, 100);
    Json bots = Json::array();
    for (const Board::Row& rival : Board::RivalsOf(request.Query("triggerPoint") + "/" + std::to_string(level), 9, 400 * level))
        bots.push_back({{"id", rival.id},
                        {"name", rival.name},
                        {"avatar", rival.avatar},
                        {"finalPoint", rival.score},
                        {"totalTimePlay", 1800 + rival.score * 6 / level}});
    return Reply::Of(bots);
}

// The game asks for an event only at the trigger point where the player found it. So an event with an unclaimed reward must not move.
void RequireNoOpenClaims(RecordStore& store, const std::string& id, const std::string& condition) {
    const auto former = store.Get("ranking", id);
    if (!former || former->at("condition") == condition) return;
    for (const auto& player : store.All(TimesOf(id)))
        if (!store.Get("claimed/" + player.key, id))
            throw std::invalid_argument(player.key + " has not claimed the prize of " + id + " yet; use another id");
}

// Replaces an event with the same id, and removes its scores and claims.
std::string MakeEvent(RecordStore& store, const Words& words) {
    const std::map<std::string, std::string> kinds{{"rating", byRating}, {"trigger", byTrigger}, {"season", season}};
    if (!kinds.contains(words[1]) || (words[1] != "season" && words.size() < 4))
        throw std::invalid_argument("use: ranking ID trigger HOURS POINT [Energy|Stars|Garden], ID rating HOURS LEAST, ID season HOURS");
    const std::string& id = words[0];
    if (id == allTime) throw std::invalid_argument(id + " is the id of the leaderboard that never ends");
    const std::string condition = words[1] == "rating" ? std::to_string(Json::parse(words[3]).get<double>()) : WordAt(words, 3);
    const Competition& competition = words.size() > 4 ? CompetitionNamed(words[4]) : energy;
    RequireNoOpenClaims(store, id, condition);
    store.Put("ranking", id, NewEvent(id, kinds.at(words[1]), condition, NumberIn(words[2], 1, 100'000), competition));
    ForgetPlayers(store, id);
    return "";
}

}  // namespace

void AddRankings(Routes& routes) {
    routes.Get("/api/sdk/ranking/events", WithPlayerId(FindEvents));
    routes.Post("/api/sdk/ranking/updatescore", WithPlayerId(UpdateScore));
    routes.Post("/api/sdk/ranking/leaderboard/", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                    Score(store, player, request.rest, std::stoll(request.Query("score")), request.now);
                    return Reply::Of(BoardNow(store, request.rest, player, request.now).EventRows());
                }));
    routes.Get("/api/sdk/ranking/finishes", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Finishes(store, player, request.Query("rankingType"), request.now);
               }));
    routes.Get("/api/sdk/ranking/claim/", WithPlayerId(Claim));

    routes.Get("/api/expranking/bots", WithPlayerId(Bots));
    routes.Post("/api/expranking/end", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                    store.Append("race", player, request.Body());
                    return Confirmation();
                }));

    for (const char* board : {"/api/leaderboard/global", "/api/leaderboard/country", "/api/leaderboardseason/leaderboard",
                              "/api/leaderboardseason/leaderboard-in-country"})
        routes.Get(board, WithPlayerId(Leaderboard));
    routes.Post("/api/leaderboard/friend", WithPlayerId(Leaderboard));
    routes.Post("/api/leaderboard/update", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                    Board::SetScore(store, allTime, player, request.Body().at("score"));
                    return Confirmation();
                }));

    routes.Get("/api/leaderboardseason/events", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Reply::Of(Running(store, player, season, request.now, [](const std::string&) { return true; }));
               }));
    routes.Get("/api/leaderboardseason/finishes", WithPlayerId([](RecordStore& store, const std::string& player, const Request& request) {
                   return Finishes(store, player, season, request.now);
               }));
    routes.Get("/api/leaderboardseason/ranking-finish", WithPlayerId(PastSeasons));
    routes.Post("/api/leaderboardseason/update", WithPlayerId(UpdateScore));
    routes.Get("/api/leaderboardseason/claim/", WithPlayerId(Claim));
}

std::vector<Command> RankingCommands() {
    return {{"ranking", "ID KIND HOURS [CONDITION] [NAME]", 3, 5,
             "creates a competition: \"trigger\" starts at a trigger point, \"rating\" from a rating on, or a \"season\"", MakeEvent}};
}
