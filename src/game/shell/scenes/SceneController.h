// Changes scenes. For islands and minigames it opens the loading screen, unloads the old scene, loads the new one and fades the
// loading screen out. It exists during the whole run.
#pragma once

#include "runtime/scene/Scene.h"

class SceneController : public RoutineOwner, public RunSingleton<SceneController> {
public:
    SceneController();

    // Runs one change at a time; further ones wait. `isCurrentRemote` is false for the scene that starts the game, which is replaced
    // without a loading screen; `isNextRemote` is always true. If a scene cannot be loaded, "Unreachable" is shown, which has a button
    // back to the home island.
    void LoadScene(const std::string& sceneName, bool isCurrentRemote = true, bool isNextRemote = true);
    // Replaces all scenes at once, without a loading screen. Aborts a change that is in progress.
    void LoadSceneInstantly(const std::string& sceneName);
    // Restarts on the home island.
    void ReloadHome() { LoadSceneInstantly("Reset"); }

    bool CanLoadScene() const { return canLoadScene; }
    // "LOADING" while the loading screen is up.
    const std::string& ActiveSceneName() const { return activeSceneName; }
    // Keeps the loading screen open. Set by a new scene that is not ready yet, which must also reset it.
    bool PauseUnloadLoading = false;

private:
    Routine ChangeUnderLoadingScreen(std::string sceneName);
    Routine ReplacePlainScene(std::string sceneName);
    void EnterScene(Handle<Scene> scene);
    void FinishChange();

    bool canLoadScene = true;
    int instantLoads = 0;
    std::string activeSceneName = "Bootstrap";
    Handle<Scene> currentScene;  // the last one that was entered
    bool logLoading = false;     // the loading screen was reported to analytics
};
