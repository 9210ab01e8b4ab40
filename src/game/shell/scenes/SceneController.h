// Takes the player from scene to scene. Islands and minigames change under the loading screen: it opens, the old scene
// goes, the new one comes, the screen fades. It is there in every run and outlives all scenes.
#pragma once

#include "runtime/scene/Scene.h"

class SceneController : public RoutineOwner {
public:
    SceneController();
    static SceneController& Instance();

    // One change at a time: another one waits its turn. `isCurrentRemote` is false for the plain scene that starts the
    // game, which makes way without a loading screen. Who asks for a scene that cannot be loaded lands in "Unreachable",
    // from where a button leads home.
    void LoadScene(const std::string& sceneName, bool isCurrentRemote = true, bool isNextRemote = true);
    // At once and in place of everything, also of a change that is going on.
    void LoadSceneInstantly(const std::string& sceneName);
    // Begins anew on the home island.
    void ReloadHome() { LoadSceneInstantly("Reset"); }

    bool CanLoadScene() const { return canLoadScene; }
    // "LOADING" while the loading screen is up.
    const std::string& ActiveSceneName() const { return activeSceneName; }
    // A scene that is not ready yet holds the loading screen; it must let go of it.
    bool PauseUnloadLoading = false;

private:
    Routine ChangeUnderLoadingScreen(std::string sceneName);
    Routine ReplacePlainScene(std::string sceneName);
    void EnterScene(Handle<Scene> scene);
    void FinishChange();

    bool canLoadScene = true;
    int instantLoads = 0;
    std::string activeSceneName = "Bootstrap";
    Handle<Scene> currentScene;  // the one that was entered last
    bool logLoading = false;     // the loading screen was counted
};
