// A new player on the home island, as the starting point of benchmarks.
#pragma once

#include "benchmarks/BenchRun.h"
#include "benchmarks/DataFolder.h"
#include "game/island/MapManager.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/scenes/SceneController.h"
#include "runtime/base/Files.h"
#include "runtime/base/Frame.h"

struct Home : DataFolder, BenchRun {
    Home() {
        Files::SetDataFolder(data);
        PlayerPrefController::SkipTutorial = true;
        PlayerPrefController::CurrentMap = 1;
        SceneController::Instance().LoadSceneInstantly("Splash");
        while (!MapManager::HasInstance() || !MapManager::Instance()->HasLoadMap()) Frame::Step(1.0 / 60);
        for (int i = 0; i < 600; ++i) Frame::Step(1.0 / 60);
    }
};
