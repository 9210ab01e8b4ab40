// Command line of the local service. `localservice serve` runs the service for the game. All other words are
// operator commands, which work whether or not the service is running.
#include <sys/stat.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <exception>
#include <filesystem>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

#include "localservice/Operator.h"
#include "localservice/Server.h"

namespace {

struct CommandLine {
    std::filesystem::path state;
    int port = 0;
    bool endsWithInput = false;
    bool allowsControl = false;
    bool usesDesktop = false;
    std::vector<std::string> words;
};

CommandLine Read(int count, char** arguments) {
    CommandLine line;
    for (int i = 1; i < count; ++i) {
        const std::string word = arguments[i];
        if (word == "--state" && i + 1 < count) line.state = arguments[++i];
        else if (word == "--port" && i + 1 < count) line.port = NumberIn(arguments[++i], 0, 65535);
        else if (word == "--until-input-closes") line.endsWithInput = true;
        else if (word == "--control") line.allowsControl = true;
        else if (word == "--desktop") line.usesDesktop = true;
        else line.words.push_back(word);
    }
    return line;
}

// Ends the process when the game ends or crashes, because that closes the other end of our input. Ignores signals: Ctrl+C, a
// closed terminal and a logout also reach the game, which still sends its last data while it ends.
void EndWithInput() {
    for (const int signal : {SIGINT, SIGTERM, SIGHUP}) std::signal(signal, SIG_IGN);
    std::thread([] {
        char ignored;
        while (read(STDIN_FILENO, &ignored, 1) > 0) {}
        std::_Exit(0);
    }).detach();
}

void ShowReminders(const std::stop_token& stop, LocalService& services, bool usesDesktop) {
    for (; !stop.stop_requested(); std::this_thread::sleep_for(std::chrono::seconds(1)))
        for (const DesktopNotice& notice : services.TakeDueReminders())
            if (!usesDesktop || !notice.Show()) std::fprintf(stderr, "[Reminder] %s %s\n", notice.title.c_str(), notice.body.c_str());
}

void ServeGame(const CommandLine& line) {
    RecordStore store(line.state, RecordStore::WhenUnusable::Recreate);
    if (line.endsWithInput) EndWithInput();
    LocalService services(store, line.allowsControl);
    const std::jthread reminders(ShowReminders, std::ref(services), line.usesDesktop);
    Serve(services, line.port, [](int port) {
        std::printf("http://127.0.0.1:%d\n", port);
        std::fflush(stdout);
    });
}

void PrintHelp() {
    std::printf("localservice [--state FOLDER] serve [--port N] [--until-input-closes] [--control] [--desktop]\n"
                "localservice --state FOLDER COMMAND, where COMMAND is one of\n%s",
                OperatorHelp().c_str());
}

// Returns the default folder. For a command, it must exist already.
std::filesystem::path UsualState(bool serves) {
    const std::filesystem::path usual = "localservice-state";
    if (serves || std::filesystem::exists(usual)) return usual;
    throw std::invalid_argument("There is no folder localservice-state here. Choose the service's folder with --state FOLDER");
}

// If root gives a command, acts as the owner of the database, because the game could not read root's files. While there is
// no database, the owner of the folder counts. The two can differ: root may run a service in another user's folder.
void ActAsOwnerOf(const std::filesystem::path& state) {
    if (geteuid() != 0) return;
    struct stat owned{};
    std::filesystem::path place = absolute(state) / "service.db";
    // Does not follow links. Otherwise, a user could place one here and make root act as somebody else.
    while (lstat(place.c_str(), &owned) != 0 && place.has_relative_path()) place = place.parent_path();
    if (setegid(owned.st_gid) != 0 || seteuid(owned.st_uid) != 0)
        throw std::runtime_error("cannot switch to the owner of " + place.string());
}

void CarryOut(const std::function<std::string(RecordStore&)>& order, const std::filesystem::path& state) {
    ActAsOwnerOf(state);
    RecordStore store(state, RecordStore::WhenUnusable::Fail);
    std::printf("%s", order(store).c_str());
}

}  // namespace

int main(int count, char** arguments) {
    try {
        CommandLine line = Read(count, arguments);
        if (line.words.empty() || line.words[0] == "help" || line.words[0] == "--help") {
            PrintHelp();
            return 0;
        }
        umask(S_IRWXG | S_IRWXO);  // the state contains tokens, saves and signing keys
        const bool serves = line.words[0] == "serve";
        const auto order = serves ? nullptr : ParseCommand(line.words);
        if (line.state.empty()) line.state = UsualState(serves);
        if (order) CarryOut(order, line.state);
        else ServeGame(line);
        return 0;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "localservice: %s\n", error.what());
        return 1;
    }
}
