// Runs the local service, which stands in for all outside services, as a child process. It ends when its input
// pipe closes, so it never outlives the game, not even after a crash.
#pragma once

#include "runtime/base/Standard.h"

class LocalServiceProcess {
public:
    // Starts the program with `state` as its folder. If that fails, logs the reason, and the game runs without services.
    // `allowsControl`: operator commands can also be sent to the port, by this user's programs. For tests only.
    // `usesDesktop`: shows due reminders as desktop notifications.
    LocalServiceProcess(const std::filesystem::path& program, const std::filesystem::path& state, bool allowsControl = false,
                        bool usesDesktop = false);
    ~LocalServiceProcess();
    LocalServiceProcess(const LocalServiceProcess&) = delete;
    LocalServiceProcess& operator=(const LocalServiceProcess&) = delete;

    // Such as "http://127.0.0.1:41234"; empty if the process could not be started.
    const std::string& Address() const { return address; }

    bool IsRunning();

private:
    std::string address;
    int process = 0;
    int input = -1;
};
