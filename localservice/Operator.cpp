#include "localservice/Operator.h"

#include <fstream>
#include <functional>
#include <stdexcept>

#include "localservice/Faults.h"
#include "localservice/Ticks.h"
#include "localservice/services/EventCalendar.h"
#include "localservice/services/Notifications.h"
#include "localservice/services/OrderBook.h"
#include "localservice/services/RemoteConfigFolder.h"
#include "localservice/services/accounts/Accounts.h"
#include "localservice/services/players/Players.h"

std::string WordAt(const Words& words, size_t index) { return index < words.size() ? words[index] : ""; }

std::string Lines(const std::vector<Store::Record>& records, const std::string& key) {
    std::string text;
    for (const auto& record : records)
        if (key.empty() || record.key == key) text += record.value.dump() + "\n";
    return text;
}

namespace {

std::string Mishap(Store& store, Fault fault) {
    Order(store, fault);
    return "";
}

std::vector<Command> GeneralCommands() {
    return {
        {"set", "KEY TEXT", 2, 2, "gives a key of the remote configuration its value",
         [](Store& store, const Words& words) {
             RemoteConfigFolder(store).Set(words[0], words[1]);
             return std::string();
         }},
        {"unset", "KEY", 1, 1, "takes a key out of the remote configuration",
         [](Store& store, const Words& words) {
             RemoteConfigFolder(store).Remove(words[0]);
             return std::string();
         }},
        {"answer", "NAME MEMBERS", 2, 2,
         "changes members of the backend's answer \"config\", \"login\", \"update\", \"ad-units\", \"ads\", \"campaign\" or "
         "\"attribution\", such as "
         "{\"environment\":1}; {} takes all changes back",
         [](Store& store, const Words& words) {
             const Json members = Json::parse(words[1]);
             Json changes = members.empty() ? Json::object() : store.Get("answer", words[0]).value_or(Json::object());
             changes.update(members);
             store.Put("answer", words[0], changes);
             return std::string();
         }},
        {"events", "[NAME]", 0, 1, "lists the events that the game has reported, oldest first",
         [](Store& store, const Words& words) { return Lines(store.All("event"), WordAt(words, 0)); }},
        {"requests", "[PATH]", 0, 1, "lists the last requests, oldest first",
         [](Store& store, const Words& words) { return Lines(store.All("request"), WordAt(words, 0)); }},
        {"forget", "LIST", 1, 1, "empties the list of requests (\"request\") or events (\"event\")",
         [](Store& store, const Words& words) {
             store.RemoveAll(words[0]);
             return std::string();
         }},
        {"reply", "PATH STATUS TEXT [TIMES]", 3, 4, "answers the next requests below a path with this status and text",
         [](Store& store, const Words& words) {
             const int times = words.size() > 3 ? std::stoi(words[3]) : 1;
             return Mishap(store, {words[0], times, 0, false, Reply{std::stoi(words[1]), words[2], "text/plain"}});
         }},
        {"fail", "TIMES [PATH]", 1, 2, "answers the next requests with an error",
         [](Store& store, const Words& words) {
             return Mishap(store, {WordAt(words, 1), std::stoi(words[0]), 0, false, Reply::Error(500, "Ordered to fail")});
         }},
        {"delay", "MILLISECONDS TIMES [PATH]", 2, 3, "answers the next requests late",
         [](Store& store, const Words& words) {
             return Mishap(store, {WordAt(words, 2), std::stoi(words[1]), std::stoi(words[0]), false, std::nullopt});
         }},
        {"cut", "TIMES [PATH]", 1, 2, "breaks the connection in the middle of the next answers",
         [](Store& store, const Words& words) { return Mishap(store, {WordAt(words, 1), std::stoi(words[0]), 0, true, std::nullopt}); }},
        {"slow", "BYTES_A_SECOND TIMES [PATH]", 2, 3, "lets the next answers trickle",
         [](Store& store, const Words& words) {
             return Mishap(store, {.path = WordAt(words, 2), .times = std::stoi(words[1]), .bytesPerSecond = std::stoi(words[0])});
         }},
        {"garble", "TIMES [PATH]", 1, 2, "changes one byte in the middle of the next answers",
         [](Store& store, const Words& words) {
             return Mishap(store, {.path = WordAt(words, 1), .times = std::stoi(words[0]), .garbled = true});
         }},
        {"network", "on|off", 1, 1, "takes the network away from the game whose services these are, or gives it back",
         [](Store& store, const Words& words) {
             const std::filesystem::path sign = store.Folder() / "no-network";
             if (words[0] == "on") std::filesystem::remove(sign);
             else if (words[0] != "off") throw std::invalid_argument("use: network on|off");
             else if (!std::ofstream(sign)) throw std::runtime_error("cannot write " + sign.string());
             return std::string();
         }},
        {"calm", "", 0, 0, "forgets every ordered reply and mishap",
         [](Store& store, const Words&) {
             ClearFaults(store);
             return std::string();
         }},
        {"tap", "CHANNEL ID TITLE [DATA]", 3, 4, "opens the game, at its next start, by this notification",
         [](Store& store, const Words& words) {
             store.Put("notification", "tapped",
                       {{"channel", words[0]},
                        {"id", std::stoi(words[1])},
                        {"title", words[2]},
                        {"data", WordAt(words, 3)},
                        {"deliveredAt", TicksNow()}});
             return std::string();
         }},
        {"push", "SENDER", 1, 1, "pushes a message to the game",
         [](Store& store, const Words& words) {
             store.Append("message", "", words[0]);
             return std::string();
         }},
        {"orders", "", 0, 0, "lists the orders of the store, oldest first",
         [](Store& store, const Words&) { return Lines(store.All("order"), ""); }},
        {"store-decline", "", 0, 0, "declines the next payment",
         [](Store& store, const Words&) { return Mishap(store, {"/store/buy", 1, 0, false, Reply::Error(402, "Declined")}); }},
        {"store-wait", "MILLISECONDS", 1, 1, "takes its time over the next payment",
         [](Store& store, const Words& words) { return Mishap(store, {"/store/buy", 1, std::stoi(words[0]), false, std::nullopt}); }},
        {"store-lose-answer", "", 0, 0, "takes the next payment, but its answer does not arrive",
         [](Store& store, const Words&) { return Mishap(store, {"/store/buy", 1, 0, true, std::nullopt}); }},
        {"store-repeat", "ORDER", 1, 1, "hands a closed order out again",
         [](Store& store, const Words& words) {
             OrderBook(store).SetOpen(words[0], true);
             return std::string();
         }},
        {"store-forge", "PRODUCT TOKEN", 2, 2, "hands out an order that the store has not signed",
         [](Store& store, const Words& words) {
             OrderBook(store).Forge(words[0], words[1]);
             return std::string();
         }},
        {"ad-source", "0|1", 1, 1, "says whose advertisements come first: the maker's own (0, as usual) or the mediation's (1)",
         [](Store& store, const Words& words) {
             store.Put("setting", "adSource", std::stoi(words[0]));
             return std::string();
         }},
        {"ad-unit", "UNIT MEMBERS", 2, 2,
         "plans an ad unit's loads, such as {\"loads\":[\"none\",\"broken\",\"fill\"],\"revenues\":[0.02],\"loadSeconds\":3}; last entries "
         "stay",
         [](Store& store, const Words& words) {
             store.Put("adunit", words[0], Json::parse(words[1]));
             return std::string();
         }},
        {"impressions", "[SOURCE]", 0, 1, "lists the advertisements that were seen, of \"mediation\" or \"inhouse\"",
         [](Store& store, const Words& words) { return Lines(store.All("impression"), WordAt(words, 0)); }},
        {"kill-tokens", "", 0, 0, "logs every player out",
         [](Store& store, const Words&) {
             store.RemoveAll("token");
             return std::string();
         }},
        {"shift-clock", "SECONDS", 1, 1, "sets how far the services' clock runs ahead of the game's",
         [](Store& store, const Words& words) {
             store.Put("setting", "clock", std::stoll(words[0]));
             return std::string();
         }},
    };
}

std::vector<Command> Commands() {
    std::vector<Command> all;
    for (const auto group : {GeneralCommands, NotificationCommands, ProfileCommands, MailCommands, NoticeCommands, RankingCommands,
                             SignInCommands, DocumentCommands, CalendarCommands})
        std::ranges::move(group(), std::back_inserter(all));
    return all;
}

}  // namespace

std::string Operate(Store& store, const std::vector<std::string>& words) {
    for (const Command& command : Commands()) {
        if (words.empty() || command.name != words[0]) continue;
        const Words rest(words.begin() + 1, words.end());
        if (rest.size() < command.fewest || rest.size() > command.most)
            throw std::invalid_argument("use: " + command.name + " " + command.use);
        return command.run(store, rest);
    }
    throw std::invalid_argument("unknown command\n" + OperatorHelp());
}

std::string OperatorHelp() {
    std::string text;
    for (const Command& command : Commands()) {
        std::string use = command.name + " " + command.use;
        use.resize(std::max<size_t>(use.size(), 34), ' ');
        text += "  " + use + " " + command.help + "\n";
    }
    return text;
}
