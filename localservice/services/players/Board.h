// The scores of one competition: those of the players, among made-up rivals who are the same at every look.
#pragma once

#include "localservice/Store.h"

class Board {
public:
    struct Row {
        std::string id, name, avatar, countryCode;
        int64_t score = 0;
        std::string facebookId{};
    };
    // By the name of the competition; the best of them has about that score.
    static std::vector<Row> RivalsOf(const std::string& competition, size_t count, int64_t bestScore);

    // The rivals' scores grow with the part of its time that has passed, 0 to 1.
    Board(Store& store, const std::string& competition, const std::string& player, double passed = 1);
    // The latest one counts.
    static void SetScore(Store& store, const std::string& competition, const std::string& player, int64_t score);
    static void RemoveScore(Store& store, const std::string& competition, const std::string& player);
    static void Clear(Store& store, const std::string& competition);

    bool HasPlayer() const { return Rank() > 0; }
    int Rank() const;  // from 1; 0 for who has no score
    void KeepCountry();
    void KeepFriends(const Json& facebookIds);

    Json EventRows() const;                              // "id|name|avatar|score"
    Json LeaderboardRows(size_t limit = longest) const;  // "code|country|id|name|avatar|score"
    Json Leaderboard() const;                            // with the player's own place

private:
    static constexpr size_t longest = 100;

    Row own;
    std::vector<Row> rows;  // the best first
};
