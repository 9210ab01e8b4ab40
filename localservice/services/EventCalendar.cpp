#include "localservice/services/EventCalendar.h"

#include <algorithm>
#include <array>
#include <chrono>
#include <cstdio>
#include <stdexcept>

#include "localservice/Ticks.h"
#include "localservice/services/MinigameDays.h"

using namespace std::chrono;

namespace {
constexpr int minutesToStart = 1440;  // events cannot be started on their last day
constexpr int minutesToSale = 60;
constexpr days orderedDays{7};

// There is a new card album every month. It cannot be started on its last day, and its first sale comes after two days.
constexpr unsigned firstDayOfAlbum = 3;
constexpr const char* albumUnlockQuest = "q9_03";
constexpr int minutesToAlbumSale = 2880;

sys_days DayOf(int64_t ticks) { return floor<days>(sys_seconds(seconds((ticks - ticksAtUnixEpoch) / ticksPerSecond))); }
sys_days LastDayOf(year_month month) { return month / last; }
year_month MonthOf(sys_days day) {
    const year_month_day date = day;
    return date.year() / date.month();
}

Json Window(const std::string& eventName, sys_days from, sys_days to, const std::string& unlockQuest, int timeOffset) {
    return {{"eventName", eventName},
            {"timeStart", sys_seconds(from).time_since_epoch().count()},
            {"timeEnd", sys_seconds(to + days(1)).time_since_epoch().count() - 1},
            {"timeOffset", timeOffset},
            {"unlockQuest", unlockQuest},
            {"timeSaleOffset", minutesToSale}};
}

Json PresentOrNext(const MinigameDays& row, sys_days today) {
    const auto endIn = [&](year_month month) { return row.to == MinigameDays::lastDay ? LastDayOf(month) : sys_days(month / row.to); };
    year_month month = MonthOf(today);
    if (endIn(month) < today) month += months(1);
    return Window(row.eventName, month / row.from, endIn(month), row.unlockQuest, minutesToStart);
}

Json Album(year_month month) {
    char name[32];
    std::snprintf(name, sizeof name, "Album_Easter_%d_%02u", int(month.year()), unsigned(month.month()));
    Json window = Window(name, month / firstDayOfAlbum, LastDayOf(month), albumUnlockQuest, minutesToStart);
    window["timeSaleOffset"] = minutesToAlbumSale;
    return window;
}
}  // namespace

Json EventCalendar::WindowsAt(int64_t ticks) {
    const Json ordered = OperatorWindow(ticks);
    Json windows = Json::array();
    for (const MinigameDays& row : minigameDays) {
        const bool isOrdered = !ordered.is_null() && ordered["eventName"] == row.eventName;
        windows.push_back(isOrdered ? ordered : PresentOrNext(row, DayOf(ticks)));
    }
    // Last month's album is still listed, so that a game that was closed in between can end it.
    const year_month month = MonthOf(DayOf(ticks));
    windows.push_back(Album(month - months(1)));
    windows.push_back(Album(month));
    return windows;
}

Json EventCalendar::DialogsOf(const Json& windows) {
    Json dialogs = Json::array();
    for (const Json& window : windows)
        if (window["eventName"].get<std::string>().starts_with("Album"))
            dialogs.push_back({{"eventName", window["eventName"]}, {"dialogId", "ds_album_easter"}});
    return dialogs;
}

void EventCalendar::AddMinigame(const std::string& minigame) {
    if (std::ranges::none_of(minigameDays, [&](const MinigameDays& row) { return row.eventName == minigame; })) {
        std::string names;
        for (const MinigameDays& row : minigameDays) names += std::string(" ") + row.eventName;
        throw std::invalid_argument("unknown minigame \"" + minigame + "\"; choose one of" + names);
    }
    store.Put("calendar", "minigame", {{"eventName", minigame}});
}

void EventCalendar::RemoveMinigame() { store.Remove("calendar", "minigame"); }

// The ordered minigame's week starts on the day on which the game first asks.
Json EventCalendar::OperatorWindow(int64_t ticks) {
    std::optional<Json> order = store.Get("calendar", "minigame");
    if (!order) return nullptr;
    const sys_days today = DayOf(ticks);
    if (!order->contains("day")) {
        (*order)["day"] = today.time_since_epoch().count();
        store.Put("calendar", "minigame", *order);
    }
    const sys_days from{days((*order)["day"].get<int>())};
    const sys_days to = std::min(from + orderedDays - days(1), LastDayOf(MonthOf(from)));
    return today < from || to < today ? Json() : Window((*order)["eventName"], from, to, "", 0);
}

std::vector<Command> CalendarCommands() {
    return {{"minigame", "NAME|off", 1, 1, "runs a minigame from the game's next start on, for a week or until the month ends",
             [](RecordStore& store, const Words& words) {
                 if (words[0] == "off") EventCalendar(store).RemoveMinigame();
                 else EventCalendar(store).AddMinigame(words[0]);
                 return std::string();
             }}};
}
