#include "localservice/Operator.h"

#include <algorithm>
#include <fstream>
#include <functional>
#include <iterator>
#include <stdexcept>

#include "localservice/Faults.h"
#include "localservice/services/EventCalendar.h"
#include "localservice/services/Notifications.h"
#include "localservice/services/Services.h"
#include "localservice/services/accounts/Accounts.h"
#include "localservice/services/players/Players.h"
#include "runtime/base/Files.h"
#include "runtime/base/Text.h"

std::string WordAt(const Words& words, size_t index) { return index < words.size() ? words[index] : ""; }

std::string Lines(const std::vector<RecordStore::Record>& records, const std::string& key) {
    std::string text;
    for (const auto& record : records)
        if (key.empty() || record.key == key) text += record.value.dump() + "\n";
    return text;
}

int NumberIn(const std::string& word, int least, int most) {
    const auto number = ParseInt(word.starts_with('+') ? word.substr(1) : word);
    if (!number || *number < least || *number > most)
        throw std::invalid_argument('"' + word + "\" is not a whole number from " + std::to_string(least) + " to " + std::to_string(most));
    return int(*number);
}

void ExpectOneOf(const std::string& word, const std::vector<std::string>& known) {
    if (std::ranges::find(known, word) != known.end()) return;
    std::string reason = '"' + word + "\" is not one of these:";
    for (const std::string& name : known) reason += " " + name;
    throw std::invalid_argument(reason);
}

void ExpectMembers(const Json& record, const std::vector<std::string>& known) {
    if (!record.is_object()) throw std::invalid_argument("expected a JSON object such as {\"" + known.front() + "\": ...}");
    for (const auto& [name, value] : record.items()) ExpectOneOf(name, known);
}

namespace {

std::string TextOf(const std::string& file) {
    std::ifstream text(file, std::ios::binary);
    if (!text) throw std::invalid_argument("cannot read " + file);
    return {std::istreambuf_iterator<char>(text), {}};
}

std::string OrderFault(RecordStore& store, const Fault& fault) {
    if (!fault.path.empty() && fault.path[0] != '/') throw std::invalid_argument("a path must begin with \"/\"; see \"requests\"");
    AddFault(store, fault);
    return "";
}

std::vector<Command> GeneralCommands() {
    return {
        {"events", "[NAME]", 0, 1, "lists the last events that the game has reported, oldest first",
         [](RecordStore& store, const Words& words) { return Lines(store.All("event"), WordAt(words, 0)); }},
        {"requests", "[PATH]", 0, 1, "lists the last requests below a path, oldest first",
         [](RecordStore& store, const Words& words) {
             auto requests = store.All("request");
             std::erase_if(requests, [&](const auto& request) { return !request.key.starts_with(WordAt(words, 0)); });
             return Lines(requests, "");
         }},
        {"forget", "request|event", 1, 1, "empties the list of requests or events",
         [](RecordStore& store, const Words& words) {
             ExpectOneOf(words[0], {"request", "event"});  // the other kinds are players' data and settings
             store.RemoveAll(words[0]);
             return std::string();
         }},
        {"reply", "PATH STATUS TEXT [TIMES]", 3, 4, "answers the next requests below a path with this status and text",
         [](RecordStore& store, const Words& words) {
             const int times = words.size() > 3 ? NumberIn(words[3], 1) : 1;
             return OrderFault(store,
                               {.path = words[0], .times = times, .reply = Reply{NumberIn(words[1], 200, 999), words[2], "text/plain"}});
         }},
        {"fail", "TIMES [PATH]", 1, 2, "answers the next requests with an error",
         [](RecordStore& store, const Words& words) {
             const Reply failure = Reply::Error(500, "Ordered to fail");
             return OrderFault(store, {.path = WordAt(words, 1), .times = NumberIn(words[0], 1), .reply = failure});
         }},
        {"delay", "MILLISECONDS TIMES [PATH]", 2, 3, "answers the next requests late",
         [](RecordStore& store, const Words& words) {
             return OrderFault(store, {.path = WordAt(words, 2), .times = NumberIn(words[1], 1), .delay = NumberIn(words[0])});
         }},
        {"cut", "TIMES [PATH]", 1, 2, "breaks the connection in the middle of the next answers",
         [](RecordStore& store, const Words& words) {
             return OrderFault(store, {.path = WordAt(words, 1), .times = NumberIn(words[0], 1), .cut = true});
         }},
        {"slow", "BYTES_A_SECOND TIMES [PATH]", 2, 3, "limits the speed of the next answers",
         [](RecordStore& store, const Words& words) {
             return OrderFault(store, {.path = WordAt(words, 2), .times = NumberIn(words[1], 1), .bytesPerSecond = NumberIn(words[0], 1)});
         }},
        {"garble", "TIMES [PATH]", 1, 2, "changes one byte in the middle of the next answers",
         [](RecordStore& store, const Words& words) {
             return OrderFault(store, {.path = WordAt(words, 1), .times = NumberIn(words[0], 1), .garbled = true});
         }},
        {"network", "on|off", 1, 1, "turns the network on or off for the game that starts this service",
         [](RecordStore& store, const Words& words) {
             ExpectOneOf(words[0], {"on", "off"});
             const std::filesystem::path sign = store.Folder() / "no-network";
             if (words[0] == "on") std::filesystem::remove(sign);
             else Files::Write(sign, "");
             return std::string();
         }},
        {"calm", "", 0, 0, "cancels all ordered replies and faults",
         [](RecordStore& store, const Words&) {
             ClearFaults(store);
             return std::string();
         }},
        {"shift-clock", "SECONDS", 1, 1, "sets how many seconds the service's clock is ahead of the game's",
         [](RecordStore& store, const Words& words) {
             // Keeps the game's clock between 1970, when Unix times begin, and 2038, which stands for "never" in the saves.
             constexpr int tenYears = 3'650 * 86'400;
             store.Put("setting", "clock", NumberIn(words[0], -tenYears, tenYears));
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

std::function<std::string(RecordStore&)> ParseCommand(const Words& words) {
    const std::vector<Command> commands = Commands();
    const auto command = std::ranges::find(commands, WordAt(words, 0), &Command::name);
    if (command == commands.end()) throw std::invalid_argument("unknown command\n" + OperatorHelp());
    const std::string use = "use: " + command->name + " " + command->use;
    Words rest(words.begin() + 1, words.end());
    if (rest.size() < command->fewest || rest.size() > command->most) throw std::invalid_argument(use);
    // Reads the file before the store is locked, because it may be standard input.
    if (use.ends_with(" FILE")) rest.back() = TextOf(rest.back());
    return [run = command->run, use, rest](RecordStore& store) {
        std::string output;
        try {
            store.Transaction([&] { output = run(store, rest); });
        } catch (const Json::exception& error) {
            throw std::invalid_argument(use + "\n" + error.what());
        }
        return output;
    };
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
