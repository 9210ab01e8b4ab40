/*
 * Starts a program as a child process, talks to it through two pipes and takes the first line of
 * its output as the address. The constructor blocks until that line arrives or the wait ends. The
 * destructor closes the input pipe, gives the child time to exit, and kills it only after that.
 * `process` is above 0 only while there may be a child that still has to be waited for.
 */
#include "services/LocalServiceProcess.h"

#include <fcntl.h>
#include <poll.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <thread>

#include "runtime/base/Log.h"

namespace {

constexpr int startLimit = 30'000, endLimit = 2000;  // milliseconds; starting takes about 100, on a busy machine several thousand

// Returns the first line of the process's output; empty if there is none in time.
std::string ReadLine(int output) {
    std::string line;
    pollfd ready{output, POLLIN, 0};
    for (char letter; poll(&ready, 1, startLimit) > 0 && read(output, &letter, 1) == 1 && letter != '\n';) line += letter;
    return line;
}

// waitpid returns 0 while the child runs; its id or an error both mean that there is nothing left
// to wait for. A limit of 2000 allows 200 checks, 10 ms apart.
bool EndsWithin(pid_t process, int limit) {
    constexpr int pause = 10;
    for (int waited = 0; waited < limit; waited += pause) {
        if (waitpid(process, nullptr, WNOHANG) != 0) return true;
        std::this_thread::sleep_for(std::chrono::milliseconds(pause));
    }
    return false;
}

}  // namespace

LocalServiceProcess::LocalServiceProcess(const std::filesystem::path& program, const std::filesystem::path& state, bool allowsControl,
                                         bool usesDesktop) {
    // O_CLOEXEC: no other child process may hold the pipe open, or the service would outlive the game.
    std::array<int, 2> toService{}, fromService{};
    if (pipe2(toService.data(), O_CLOEXEC) != 0 || pipe2(fromService.data(), O_CLOEXEC) != 0) {
        LogError("[LocalServiceProcess] cannot create a pipe");
        return;
    }
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    // The copies made by dup2 do not inherit O_CLOEXEC, so the child keeps these two ends, as its
    // standard input and output, and loses the originals.
    posix_spawn_file_actions_adddup2(&actions, toService[0], STDIN_FILENO);
    posix_spawn_file_actions_adddup2(&actions, fromService[1], STDOUT_FILENO);
    std::vector<std::string> words{program.string(), "--state", state.string(), "serve", "--until-input-closes"};
    if (allowsControl) words.emplace_back("--control");
    if (usesDesktop) words.emplace_back("--desktop");
    // The extra element stays null and ends the argument list. The pointers lead into `words`,
    // which must not change until the process is started.
    std::vector<char*> arguments(words.size() + 1);
    std::ranges::transform(words, arguments.begin(), [](std::string& word) { return word.data(); });
    const int error = posix_spawn(&process, program.c_str(), &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    close(toService[0]);
    // Must happen before ReadLine: while this end is open here, the exit of the child would not
    // end the output, and the read would wait for the full limit.
    close(fromService[1]);
    input = toService[1];
    // After an error, posix_spawn leaves `process` unspecified, so it is reset to keep the
    // destructor from killing an unrelated process.
    if (error == 0) address = ReadLine(fromService[0]);
    else process = 0;
    close(fromService[0]);
    if (address.empty()) LogError("[LocalServiceProcess] " + program.string() + " does not answer");
}

bool LocalServiceProcess::IsRunning() {
    // Once waited for, the id can be reused by the system, so it is forgotten here.
    if (process > 0 && waitpid(process, nullptr, WNOHANG) != 0) process = 0;
    return process > 0 && !address.empty();
}

LocalServiceProcess::~LocalServiceProcess() {
    if (input >= 0) close(input);
    if (process <= 0 || EndsWithin(process, endLimit)) return;
    LogWarning("[LocalServiceProcess] the service does not exit, so it is killed");
    kill(process, SIGKILL);
    waitpid(process, nullptr, 0);
}
