// Downloads bundles in the background. Each is needed from a certain player level on. The splash scene waits up to ten seconds for
// the first downloads; failed ones are retried every 15 minutes.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/shell/bundles/RemoteAssets.h"
#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Slider.h"
#include "runtime/ui/Text.h"

class RemoteBundleController : public Component,
                               public Singleton<RemoteBundleController>,
                               public IPLayerValidionChecker,
                               public IMessageHandle {
public:
    // `onComplete` runs when the bundle is available, and not at all if the download fails or is already running.
    void DownloadBundle(const std::string& bundleTag, std::function<void()> onComplete = {}) {
        Fetch(bundleTag, std::move(onComplete), false);
    }
    bool IsBundleDownloading(std::string_view bundleTag) const { return downloadTasks.contains(bundleTag); }
    float GetProgress(std::string_view bundleName) const;
    // Downloads this bundle and all that are needed at its level or below.
    void DownloadAllBelowLevelBundles(std::string_view bundleName);
    static void RestartApp();  // unused so far

    bool IsValid() override;
    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnFirstFrame() override { StartRoutine(Run()); }

private:
    struct LevelBundleData {
        int level = 0;
        std::string bundleTag;
        FIELDS(LevelBundleData, level, bundleTag)
    };
    using Task = std::shared_ptr<const BundleDownload>;

    Routine Run();
    Routine ShowProgress();
    void ShowDownloaded(const std::string& prefix);
    void HeuristicDownloadBundle(int level);
    void Fetch(const std::string& tag, std::function<void()> onComplete, bool startGame);
    void StartDownload(const std::string& tag, std::function<void()> onComplete, bool startGame);
    void MarkPresent(const std::string& tag, const std::function<void()>& onComplete);

    Handle<Text> downloadingText;
    Handle<Slider> loadSlider;
    std::vector<LevelBundleData> levelBundleDatas;
    std::map<std::string, Task, std::less<>> downloadTasks;  // size requested or download in progress
    std::vector<Task> startGameDownloadTasks;
    std::set<std::string> bundleToDownload;  // requested, but not available yet
    int bundleToDownloadCount = 0;
    bool isInit = false;
    bool isStartupDone = false;  // the splash scene has stopped waiting
    DESCRIBE(RemoteBundleController, Component, downloadingText, loadSlider)
};
