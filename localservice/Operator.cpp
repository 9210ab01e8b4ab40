#include "localservice/Operator.h"

#include <fstream>
#include <functional>
#include <stdexcept>

#include "localservice/Faults.h"
#include "localservice/services/EventCalendar.h"
#include "localservice/services/Notifications.h"
#include "localservice/services/Services.h"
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
        {"events", "[NAME]", 0, 1, "lists the last events that the game has reported, oldest first",
         [](Store& store, const Words& words) { return Lines(store.All("event"), WordAt(words, 0)); }},
        {"requests", "[PATH]", 0, 1, "lists the last requests below a path, oldest first",
         [](Store& store, const Words& words) {
             auto requests = store.All("request");
             std::erase_if(requests, [&](const auto& request) { return !request.key.starts_with(WordAt(words, 0)); });
             return Lines(requests, "");
         }},
        {"forget", "LIST", 1, 1, "empties the list of requests (\"request\") or events (\"event\")",
         [](Store& store, const Words& words) {
             store.RemoveAll(words[0]);
             return std::string();
         }},
        {"reply", "PATH STATUS TEXT [TIMES]", 3, 4, "answers the next requests below a path with this status and text",
         [](Store& store, const Words& words) {
             const int times = words.size() > 3 ? std::stoi(words[3]) : 1;
             return Mishap(store, {.path = words[0], .times = times, .reply = Reply{std::stoi(words[1]), words[2], "text/plain"}});
         }},
        {"fail", "TIMES [PATH]", 1, 2, "answers the next requests with an error",
         [](Store& store, const Words& words) {
             return Mishap(store, {.path = WordAt(words, 1), .times = std::stoi(words[0]), .reply = Reply::Error(500, "Ordered to fail")});
         }},
        {"delay", "MILLISECONDS TIMES [PATH]", 2, 3, "answers the next requests late",
         [](Store& store, const Words& words) {
             return Mishap(store, {.path = WordAt(words, 2), .times = std::stoi(words[1]), .delay = std::stoi(words[0])});
         }},
        {"cut", "TIMES [PATH]", 1, 2, "breaks the connection in the middle of the next answers",
         [](Store& store, const Words& words) {
             return Mishap(store, {.path = WordAt(words, 1), .times = std::stoi(words[0]), .cut = true});
         }},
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
        {"shift-clock", "SECONDS", 1, 1, "sets how far the services' clock runs ahead of the game's",
         [](Store& store, const Words& words) {
             store.Put("setting", "clock", std::stoll(words[0]));
             return std::string();
         }},
    };
}

std::vector<Command> Commands() {
    std::vector<Command> all;
    for (const auto group :
         {GeneralCommands, RemoteConfigCommands, BackendCommands, StoreCommands, MediationCommands, NotificationCommands, ProfileCommands,
          MailCommands, NoticeCommands, RankingCommands, SignInCommands, DocumentCommands, CalendarCommands})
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
