/*
 * Runs scene changes as routines that take turns through canLoadScene: each waits for it, clears
 * it, and FinishChange sets it again. The usual change covers the screen, unloads the old scene,
 * waits for the bundle, loads the new scene and uncovers it. An instant load bypasses the turn and
 * stops the routines instead.
 */
#include "game/shell/scenes/SceneController.h"

#include "backend/VyrAnalytics.h"
#include "game/core/Constants.h"
#include "game/online/VyrController.h"
#include "game/shell/bundles/SceneBundle.h"
#include "game/shell/scenes/LoadSceneController.h"
#include "runtime/base/Text.h"
#include "services/Analytics.h"

namespace {
constexpr double pollSeconds = 0.06;
constexpr float barStep = 0.06f;
constexpr float heldBarStep = 0.01f;

void CountPlayerOn(const std::string& sceneName) {
    VyrAnalytics::CounterLog({{ReplaceAll(sceneName, "/", "_"), 1}}, "user_in_game");
    Analytics::Report("user_on_scene", {{"source", sceneName}});
}
}

SceneController::SceneController() { Clock::SetTimeScale(1); }

// With a remote current scene and a next one that is not, neither branch applies and nothing is
// started.
void SceneController::LoadScene(const std::string& sceneName, bool isCurrentRemote, bool isNextRemote) {
    if (isCurrentRemote == isNextRemote) StartRoutine(ChangeUnderLoadingScreen(sceneName));
    else if (isNextRemote) StartRoutine(ReplacePlainScene(sceneName));
}

void SceneController::LoadSceneInstantly(const std::string& sceneName) {
    StopAllRoutines();
    // Changes requested from here on wait in their first loop until the callback stops them.
    canLoadScene = false;
    PauseUnloadLoading = false;
    // Each request keeps its own number. With two in a row, the callback of number 1 finds
    // instantLoads at 2 and leaves the gate closed for number 2.
    Scenes::Load(sceneName, Scenes::Mode::Single, [this, number = ++instantLoads](Handle<Scene> scene) {
        StopAllRoutines();  // changes requested by the old scene in the meantime
        currentScene = scene;
        canLoadScene = number == instantLoads;  // false if another instant load has been requested since
    });
}

// All waits use real time, so that a scene can be left while game time is stopped.
Routine SceneController::ChangeUnderLoadingScreen(std::string sceneName) {
    while (!canLoadScene) co_await RealSeconds(pollSeconds);
    canLoadScene = false;
    activeSceneName = Constants::SceneName::LOADING;
    const auto overlay = Scenes::Load(Constants::SceneName::LOADING, Scenes::Mode::Additive);
    while (!overlay->isDone) co_await RealSeconds(pollSeconds);

    VyrController::Instance()->LogFunnelFTUE("loading");
    VyrController::LogFunnelLoading("loading_start", 4);
    // The exchange lets only the first loading screen be counted.
    if (!std::exchange(logLoading, true)) CountPlayerOn(activeSceneName);
    const Handle<LoadSceneController> screen = Scenes::FindFirst<LoadSceneController>();
    const SceneBundle bundle(sceneName);
    co_await RealSeconds(0.4);

    // Until a scene has been entered through this class, currentScene is empty and the active
    // scene is the one to leave.
    const Handle<Scene> left = currentScene ? currentScene : Scenes::Active();
    if (left->name == Constants::SceneName::SPLASH) VyrController::LogFunnelLoading("splash_end", 5);
    const auto unloading = Scenes::Unload(left);
    for (Scene* scene : Scenes::Loaded())
        if (scene->IsOverlay()) Scenes::Unload(scene);
    co_await RealSeconds(0.1);
    float progress = 0;
    while (!unloading->isDone) {
        co_await RealSeconds(pollSeconds);
        // Unloading fills the first half of the bar, by at most 0.06 a poll: from 0.12 with half
        // the unload done, it goes to 0.18, not 0.25.
        progress = std::min(progress + barStep, unloading->progress * 0.5f);
        screen->UpdateLoadingBar(progress);
    }

    while (!bundle.IsDone()) {
        // The maximum keeps the bar from falling back: at 0.3, a bundle at 40% would give only
        // 0.2.
        screen->UpdateLoadingBar(std::max(progress, bundle.Progress() * 0.5f));
        co_await RealSeconds(pollSeconds);
    }

    VyrController::LogFunnelLoading("maingame_start", 6);
    std::shared_ptr<const SceneLoading> loading;
    // A bundle that did not open puts "Unfetched" in the scene's place. If the first load yields
    // no scene, "Unreachable" is tried next.
    for (const std::string& name : std::vector<std::string>{bundle.IsOpen() ? sceneName : "Unfetched", "Unreachable"}) {
        loading = Scenes::Load(name, Scenes::Mode::Additive);
        while (!loading->isDone) {
            co_await RealSeconds(pollSeconds);
            // Loading fills the second half: progress 0.5 shows 75%.
            progress = (loading->progress + 1) * 0.5f;
            screen->UpdateLoadingBar(progress);
        }
        if (loading->scene) break;
    }
    EnterScene(loading->scene);
    // The flag is read right after the scene is entered, so a scene that wants to hold the screen
    // must have set it by then.
    while (PauseUnloadLoading) {
        co_await RealSeconds(pollSeconds);
        progress = std::min(progress + heldBarStep, 1.0f);
        screen->UpdateLoadingBar(progress);
    }
    screen->UpdateLoadingBar(1);
    co_await RealSeconds(0.25);
    screen->FadeOut();
    co_await RealSeconds(1);

    VyrController::LogFunnelLoading("loading_end", 7);
    Scenes::Unload(overlay->scene);
    FinishChange();
}

Routine SceneController::ReplacePlainScene(std::string sceneName) {
    constexpr double slowPollSeconds = 0.1;
    while (!canLoadScene) co_await RealSeconds(slowPollSeconds);
    canLoadScene = false;
    const Handle<Scene> left = Scenes::Active();
    VyrController::LogFunnelLoading("splash_start", 2);
    const auto loading = Scenes::Load(sceneName, Scenes::Mode::Additive);
    while (!loading->isDone) co_await RealSeconds(slowPollSeconds);

    EnterScene(loading->scene);
    VyrController::LogFunnelLoading("bootstrap_end", 3);
    Scenes::Unload(left);
    FinishChange();
}

void SceneController::EnterScene(Handle<Scene> scene) {
    currentScene = scene;
    Scenes::SetActive(scene);
}

// Needs EnterScene first, as it takes the name from currentScene. A fallback scene is therefore
// reported under its own name.
void SceneController::FinishChange() {
    activeSceneName = currentScene->name;
    CountPlayerOn(activeSceneName);
    VyrController::Instance()->SetUserProperties(PropertyPreset::scene, activeSceneName);
    canLoadScene = true;
    Analytics::Report("screen_view", {{"firebase_screen", activeSceneName}, {"firebase_screen_class", activeSceneName}});
}
