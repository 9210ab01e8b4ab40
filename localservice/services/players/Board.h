// The scores of one competition: those of the players, and of generated rivals.
#pragma once

#include "localservice/RecordStore.h"

class Board {
public:
    struct Row {
        std::string id, name, avatar, countryCode;
        int64_t score = 0;
        std::string facebookId{};
    };
    // Generates the same rivals for the same competition. The best has about `bestScore`.
    static std::vector<Row> RivalsOf(const std::string& competition, size_t count, int64_t bestScore);

    // `passed` is the elapsed part of the competition, from 0 to 1. The rivals' scores grow with it.
    Board(RecordStore& store, const std::string& competition, const std::string& player, double passed = 1);
    // Replaces the player's earlier score.
    static void SetScore(RecordStore& store, const std::string& competition, const std::string& player, int64_t score);
    static void RemoveScore(RecordStore& store, const std::string& competition, const std::string& player);
    static void Clear(RecordStore& store, const std::string& competition);

    bool HasPlayer() const { return Rank() > 0; }
    int Rank() const;  // from 1; 0 without a score
    void KeepCountry();
    void KeepFriends(const Json& facebookIds);

    Json EventRows() const;                              // "id|name|avatar|score", then "|x" for the player
    Json LeaderboardRows(size_t limit = longest) const;  // "code|country|id|name|avatar|score|0" for the player, "…|1" for others
    Json Leaderboard() const;                            // with the player's own rank

private:
    static constexpr size_t longest = 100;

    Row own;
    std::vector<Row> rows;  // best first
};
