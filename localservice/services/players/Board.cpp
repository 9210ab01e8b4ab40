#include "localservice/services/players/Board.h"

#include <algorithm>
#include <random>
#include <span>

#include "localservice/services/players/Players.h"

namespace {

const std::map<std::string, std::string> countries{{"BR", "Brazil"}, {"DE", "Germany"},       {"ES", "Spain"},
                                                   {"JP", "Japan"},  {"US", "United States"}, {"VN", "Vietnam"}};

std::string CountryName(const std::string& code) { return countries.contains(code) ? countries.at(code) : code; }

// Returns a member as text without '|', the separator in rows.
std::string Field(const Json& table, const char* name, const std::string& otherwise) {
    std::string text = !table.contains(name) ? otherwise : table[name].is_string() ? table[name].get<std::string>() : table[name].dump();
    std::erase(text, '|');
    return text;
}

Board::Row RowOf(RecordStore& store, const std::string& player, int64_t score) {
    const Json profile = ProfileOf(store, player);
    return {player, Field(profile, "name", player),  Field(profile, "avatar", "1"), Field(profile, "countryCode", ""),
            score,  Field(profile, "facebookId", "")};
}

int64_t BestRivalOf(RecordStore& store, const std::string& competition) {
    const auto event = store.Get("ranking", competition);
    return event ? event->value("best", 1200) : 1200;
}

}  // namespace

std::vector<Board::Row> Board::RivalsOf(const std::string& competition, size_t count, int64_t bestScore) {
    std::vector<std::string> names{"Marigold",   "Old Salt", "Juniper",  "Pebble",   "Coco Loco", "Driftwood", "Hazel",
                                   "Tidewalker", "Mango",    "Clover",   "Barnacle", "Sunny",     "Fern",      "Skipper",
                                   "Poppy",      "Moss",     "Starfish", "Willow",   "Gull",      "Papaya"};
    std::seed_seq seed(competition.begin(), competition.end());
    std::mt19937 random(seed);
    std::ranges::shuffle(names, random);
    std::vector<Row> rivals;
    for (size_t i = 0; i < std::min(count, names.size()); ++i) {
        const double share = (double(count - i) - double(random() % 80) / 100) / double(count);
        const auto country = std::next(countries.begin(), std::ptrdiff_t(i % countries.size()));
        rivals.push_back({"rival-" + std::to_string(i + 1), names[i], std::to_string(1 + random() % 8), country->first,
                          int64_t(double(bestScore) * share)});
    }
    return rivals;
}

Board::Board(RecordStore& store, const std::string& competition, const std::string& player, double passed)
    : own(RowOf(store, player, 0)), rows(RivalsOf(competition, 15, BestRivalOf(store, competition))) {
    for (Row& rival : rows) rival.score = int64_t(double(rival.score) * passed);
    for (const auto& score : store.All("score/" + competition)) {
        rows.push_back(RowOf(store, score.key, score.value));
        if (score.key == player) own = rows.back();
    }
    std::ranges::stable_sort(rows, std::greater(), &Row::score);
}

void Board::SetScore(RecordStore& store, const std::string& competition, const std::string& player, int64_t score) {
    store.Put("score/" + competition, player, score);
}

void Board::RemoveScore(RecordStore& store, const std::string& competition, const std::string& player) {
    store.Remove("score/" + competition, player);
}

void Board::Clear(RecordStore& store, const std::string& competition) { store.RemoveAll("score/" + competition); }

int Board::Rank() const {
    const auto found = std::ranges::find(rows, own.id, &Row::id);
    return found == rows.end() ? 0 : int(found - rows.begin()) + 1;
}

void Board::KeepCountry() {
    std::erase_if(rows, [&](const Row& row) { return row.countryCode != own.countryCode; });
}

void Board::KeepFriends(const Json& facebookIds) {
    std::erase_if(rows, [&](const Row& row) {
        return row.id != own.id &&
               (row.facebookId.empty() || std::find(facebookIds.begin(), facebookIds.end(), row.facebookId) == facebookIds.end());
    });
}

Json Board::EventRows() const {
    Json lines = Json::array();
    for (const Row& row : rows)
        lines.push_back(row.id + "|" + row.name + "|" + row.avatar + "|" + std::to_string(row.score) + (row.id == own.id ? "|x" : ""));
    return lines;
}

Json Board::LeaderboardRows(size_t limit) const {
    Json lines = Json::array();
    for (const Row& row : std::span(rows).first(std::min(limit, rows.size())))
        lines.push_back(row.countryCode + "|" + CountryName(row.countryCode) + "|" + row.id + "|" + row.name + "|" + row.avatar + "|" +
                        std::to_string(row.score) + (row.id == own.id ? "|0" : "|1"));
    return lines;
}

Json Board::Leaderboard() const {
    return {{"username", own.name},
            {"avatar", own.avatar},
            {"countryCode", own.countryCode},
            {"countryName", CountryName(own.countryCode)},
            {"score", own.score},
            {"rank", Rank()},
            {"limit", longest},
            {"leaderboard", LeaderboardRows()}};
}
