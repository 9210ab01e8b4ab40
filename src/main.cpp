#include <iostream>

#include "debug/samples/SampleScenes.h"
#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/OnlineConnection.h"
#include "game/save/PlayerPrefController.h"
#include "game/settings/LanguagePanel.h"
#include "game/shell/scenes/SceneController.h"
#include "game/travel/Travel.h"
#include "runtime/app/Application.h"
#include "runtime/base/Files.h"

namespace {
const std::string home = Constants::SceneName::GetMapName(Constants::HOME_ISLAND);

Routine TravelTo(std::string island) {
    SceneController& scenes = SceneController::Instance();
    while (scenes.ActiveSceneName() != home || !scenes.CanLoadScene()) co_await NextFrame();
    Travel::GoToMap(int(ParseInt(island.substr(island.find('_') + 1)).value_or(Constants::HOME_ISLAND)));
}

// Opens the first scene. An island, as given with --scene MAP_2, is entered without tutorials.
void Open(const std::string& scene) {
    if (!scene.starts_with("MAP_")) {
        Scenes::Load(scene);
        return;
    }
    PlayerPrefController::SkipTutorial = true;
    PlayerPrefController::CurrentMap = Constants::HOME_ISLAND;
    FirebaseServiceController::Instance()->StartAccount();
    SceneController::Instance().LoadSceneInstantly(std::string(Constants::SceneName::SPLASH));
    if (scene != home) Routines::PersistentHolder().StartRoutine(TravelTo(scene));
}
}

int main(int count, char** arguments) {
    Options options;
    try {
        options = Options::Parse(std::span<const char* const>(arguments + 1, std::size_t(count - 1)));
    } catch (const Options::Error& error) {
        std::cerr << error.what() << "\n" << Options::Help();
        return 2;
    }
    if (options.help) {
        std::cout << Options::Help();
        return 0;
    }
    return Application::Run(options, [](const Options& chosen) {
        if (IsSampleScene(chosen.scene)) Files::SetDataFolder(Files::DataFolder() / "samples");
        if (chosen.language.empty()) LanguagePanel::ApplySavedLanguage();
        OnlineConnection::Start(chosen.service);
        Open(chosen.scene.empty() ? Application::Setting("firstScene") : chosen.scene);
    });
}
