/*
 * Tests whether order boards, the calendar and the wheel can really pay out their rewards. Each
 * public check first has RecordCheck compare the JSON with the game's record type, then looks at
 * rules that span several fields or entries. What fails goes to Complain together with the JSON
 * value it concerns. The boat and the village get extra rules, chosen by board id, and the wheel
 * also asks names for the items and currencies it gives.
 */
#include "TradeChecks.h"

#include "game/catalog/items/OrderSourceData.h"
#include "game/catalog/offers/DailyRewardConfig.h"
#include "game/catalog/offers/WheelData.h"
#include "game/core/Utils.h"

static std::int64_t CountOrders(const Json& board, std::int64_t level) {
    return std::ranges::count_if(board["orders"].Items(), [&](const Json& order) { return order["level"].AsInt() == level; });
}

// The boat's boxes open at exactly 4, 6, 8 and 10 points.
static void CheckBoat(RecordCheck& check, const Json& board, std::int64_t drawn) {
    constexpr int fullHold = 10, firstTimeLevel = 100;
    if (drawn < fullHold) check.Complain(board, "orderByLevel of the boat must add up to at least 10");
    if (CountOrders(board, firstTimeLevel) < fullHold) check.Complain(board, "the boat's first visit needs ten orders of level 100");
    // A missing point is accepted. With 2 points, an order could take the boat from 3 to 5 and
    // pass the box at 4.
    for (const Json& order : board["orders"].Items())
        if (!order["point"].IsNull() && order["point"].AsInt() != 1)
            check.Complain(order, "an order of the boat must give 1 point, so that no reward is skipped");
    // The list is compared as a whole, so the sequence and the number of the boxes count too, not
    // just their ids and points.
    std::vector<std::pair<std::string, std::int64_t>> boxes;
    for (const Json& reward : board["orderRewards"].Items()) boxes.emplace_back(reward["id"].AsText(), reward["point"].AsInt());
    if (boxes != decltype(boxes){{"os_1_4", 4}, {"os_1_6", 6}, {"os_1_8", 8}, {"os_1_10", 10}})
        check.Complain(board, "the boat's rewards must be os_1_4, os_1_6, os_1_8 and os_1_10, at 4, 6, 8 and 10 points");
}

void CheckOrderSources(RecordCheck& check, Names&, const Json& json) {
    constexpr int villageCards = 8;
    check.CheckList<OrderSourceData>(json);
    for (const Json& board : json.Items()) {
        // The position in orderByLevel is the level, counted from 1. For [3, 2], level 1 needs 6
        // orders, level 2 needs 4, and drawn ends at 5.
        std::int64_t level = 0, drawn = 0;
        for (const Json& count : board["orderByLevel"].Items()) {
            drawn += count.AsInt();
            if (CountOrders(board, ++level) < 2 * count.AsInt())
                check.Complain(count, "a level needs twice as many orders as are shown, so that they can be replaced");
        }
        if (board["cooldownRefreshAll"].AsInt() < 1) check.Complain(board, "cooldownRefreshAll must be at least 1 minute");
        if (board["orderRewards"].Items().empty()) check.Complain(board, "a board needs a reward");
        for (const Json& reward : board["orderRewards"].Items())
            if (reward["point"].AsInt() < 1) check.Complain(reward, "point must be at least 1");
        if (board["id"].AsText() == "os_1") CheckBoat(check, board, drawn);
        if (board["id"].AsText() == "os_2" && drawn != villageCards) check.Complain(board, "orderByLevel of the village must add up to 8");
    }
}

void CheckCalendar(RecordCheck& check, Names&, const Json& json) {
    constexpr int days = 7;
    check.CheckRecord<DailyRewardConfig>(json);
    if (json["config"].Items().size() != days) check.Complain(json, "the calendar needs seven gifts");
    if (json["activeTime"].AsInt() < days * Utils::secondsADay) check.Complain(json, "the calendar must last seven days");
}

void CheckWheel(RecordCheck& check, Names& names, const Json& json) {
    check.CheckRecord<WheelData>(json);
    if (json["rewards"].Items().size() != WheelData::segments || json["mileStoneRewards"].Items().size() != WheelData::boxes)
        check.Complain(json, "the wheel needs ten rewards and five milestone rewards");
    // Rates are rising upper bounds, so a reward's share is its rate minus the one before: 5, 20,
    // 100 give shares of 5, 15 and 80. Starting at 0 makes the first rate at least 1.
    std::int64_t rate = 0;
    for (const Json& segment : json["rewards"].Items()) {
        if (segment["rate"].AsInt() <= rate)
            check.Complain(segment, "rate must be higher than the one before, or this reward is never drawn");
        if (segment["quantity"].AsInt() < 1) check.Complain(segment, "quantity must be at least 1");
        // Kept even after a complaint, so each rate is compared with its direct neighbour: 30, 20,
        // 25 is reported once, at 20.
        rate = segment["rate"].AsInt();
        names.Need({"item", "currency"}, segment["id"].AsText(), check.PlaceOf(segment));
    }
    // An empty list leaves rate at 0 and is reported here as well.
    if (rate != 100) check.Complain(json, "the last rate must be 100");
}
