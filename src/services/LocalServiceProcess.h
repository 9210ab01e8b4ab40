// The process that answers for all outside services, beside the game and no longer than it: it ends when the pipe
// between the two closes, however the game ends.
#pragma once

#include "runtime/base/Standard.h"

class LocalServiceProcess {
public:
    // Starts the program with its state in a folder. Without it the game plays on; the log says why.
    // `takesOrders`: whoever reaches its port may order what the operator may. For tests only.
    // `usesDesktop`: reminders that fall due are shown on the player's desktop.
    LocalServiceProcess(const std::filesystem::path& program, const std::filesystem::path& state, bool takesOrders = false,
                        bool usesDesktop = false);
    ~LocalServiceProcess();
    LocalServiceProcess(const LocalServiceProcess&) = delete;
    LocalServiceProcess& operator=(const LocalServiceProcess&) = delete;

    // "http://127.0.0.1:41234"; empty when it could not be started.
    const std::string& Address() const { return address; }

    bool IsRunning();

private:
    std::string address;
    int process = 0;
    int input = -1;
};
