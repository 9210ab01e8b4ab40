#include <iostream>

#include "game/online/OnlineConnection.h"
#include "runtime/app/Application.h"
#include "runtime/scene/Scene.h"

int main(int count, char** arguments) {
    Options options;
    try {
        options = Options::Parse(std::span<const char* const>(arguments + 1, std::size_t(count - 1)));
    } catch (const Options::Error& error) {
        std::cerr << error.what() << "\n" << Options::Help();
        return 2;
    }
    return Application::Run(options, [](const Options& chosen) {
        OnlineConnection::Start(chosen.service);
        Scenes::Load(chosen.scene.empty() ? Application::Setting("firstScene") : chosen.scene);
    });
}
