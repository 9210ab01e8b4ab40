/*
 * Turns the backend's texts with '|' between the values into records. Rewards and event rows
 * tolerate missing values, while a short leaderboard row throws.
 */
#include "backend/rankings/RankingRecords.h"

#include "runtime/base/Text.h"

// Returns 0 if the text is not a number of this type.
template<class Number> static Number NumberOf(const std::string& text) {
    const std::int64_t number = ParseInt(Trim(text)).value_or(0);
    // For an int, "3000000000" gives 0 instead of a wrapped number.
    return std::in_range<Number>(number) ? Number(number) : 0;
}

void ReadJson(const Json& json, RewardTopData& data) {
    std::vector<std::string> ranks = Split(json["topRange"].AsText(), '|');
    // Makes both indexes valid: "5" gives the ranks 5 and 0.
    ranks.resize(2);
    data = {NumberOf<int>(ranks[0]), NumberOf<int>(ranks[1]), json["reward"].AsText()};
}

void ReadJson(const Json& row, UserData& data) {
    std::vector<std::string> fields = Split(row.AsText(), '|');
    // A fifth value, whatever its text, marks the player's own row. It must be noticed before
    // resize cuts it off.
    const bool isSelf = fields.size() > 4;
    fields.resize(4);
    data = {fields[0], fields[1], fields[2], NumberOf<int>(fields[3]), isSelf};
}

void ReadJson(const Json& row, LeaderboardItem& item) {
    const std::vector<std::string> fields = Split(row.AsText(), '|');
    if (fields.size() < 6) throw WrongValueError("a row of the leaderboard is too short");
    item = {
        fields[0], fields[1], fields[2], fields[3], fields[4], NumberOf<std::int64_t>(fields[5]), fields.size() > 6 && fields[6] == "0"};
}
