/*
 * Fetches the bundles that the player's level calls for and holds back the splash scene through
 * IsValid while the first ones arrive. A request goes from Fetch, which asks for the size, to
 * StartDownload if bytes are missing, and ends in MarkPresent. `downloadTasks` holds what is
 * running now, while `bundleToDownload` holds what is still wanted; a failure clears only the
 * first, so the loop in Run finds the tag again.
 */
#include "game/shell/bundles/RemoteBundleController.h"

#include "game/core/Managers.h"
#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/bundles/BundleCache.h"
#include "game/shell/bundles/OldBundles.h"
#include "runtime/app/Application.h"
#include "runtime/base/Http.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Strings.h"
#include "services/BundleHost.h"
#include "services/Service.h"

REGISTER(RemoteBundleController)

namespace {
// Applied twice, separately: to the wait for Managers::HasInit, and then to the progress display.
constexpr double secondsToStart = 10;
constexpr double secondsBetweenTries = 900;
constexpr double secondsBetweenTexts = 0.25;
constexpr double megabyte = 1e6;

RemoteAssets& Assets() { return Service<RemoteAssets>::Get(); }
void Report(const std::string& state, const std::string& tag) {
    FirebaseServiceController::Instance()->LogAssetBundle("bundle", state, tag);
}
}

// Survives scene changes: a level-up on an island may require new bundles.
void RemoteBundleController::OnCreated() {
    Register(this);
    Scenes::MakePersistent(Object());
    // Must happen before Run first calls Assets(), so that requests and the clean-up use the cache
    // on disk.
    if (Service<BundleHost>::Find()) Service<RemoteAssets>::Use(std::make_shared<BundleCache>());
    levelBundleDatas = RemoteSettings::GetLevelBundleDatas<LevelBundleData>();
}

Routine RemoteBundleController::Run() {
    loadSlider->Object().SetActive(false);
    // Lets IsValid succeed even if the managers are not ready in time. It is stopped below once
    // they are.
    const RoutineHandle limit = DelayInvoke([this] { isInit = true; }, secondsToStart);
    co_await Until(Managers::HasInit);
    HeuristicDownloadBundle(DataWrapperInfo::Level());
    if (bundleToDownloadCount > 0 && DataWrapperInfo::Level() > 2) StartRoutine(ShowProgress());
    StopRoutine(limit);
    isInit = true;
    MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
    MessageManager::AddSubscriber(QenMessageType::OnReplaceData, this);
    OldBundles::DeleteAfterUpdate(Assets().Cache());
    while (true) {
        // Loops over a copy, because requests insert into `bundleToDownload` and finished ones
        // erase from it.
        for (const std::string& tag : std::set(bundleToDownload))
            if (!IsBundleDownloading(tag)) DownloadBundle(tag);
        co_await RealSeconds(secondsBetweenTries);
    }
}

void RemoteBundleController::HandleMessage(const Message&) { HeuristicDownloadBundle(DataWrapperInfo::Level()); }

// Requests all bundles up to the given level: with bundles at levels 3, 5 and 8, level 5 requests
// the first two. The count includes bundles that are already stored, since their size is not known
// yet.
void RemoteBundleController::HeuristicDownloadBundle(int level) {
    bundleToDownloadCount = 0;
    for (const LevelBundleData& bundle : levelBundleDatas) {
        if (level < bundle.level || IsBundleDownloading(bundle.bundleTag)) continue;
        ++bundleToDownloadCount;
        Fetch(bundle.bundleTag, {}, true);
    }
}

void RemoteBundleController::DownloadAllBelowLevelBundles(std::string_view bundleName) {
    const auto found =
        std::find_if(levelBundleDatas.begin(), levelBundleDatas.end(), [&](const auto& bundle) { return bundle.bundleTag == bundleName; });
    // Uses the level of the named bundle, not the player's, so bundles can be fetched ahead of
    // time. An unknown name does nothing.
    if (found != levelBundleDatas.end() && Http::IsReachable()) HeuristicDownloadBundle(found->level);
}

void RemoteBundleController::Fetch(const std::string& tag, std::function<void()> onComplete, bool startGame) {
    if (IsBundleDownloading(tag)) {
        LogWarning(Format("{0} is downloading at {1}%", {tag, std::to_string(int(GetProgress(tag) * 100))}));
        return;
    }
    bundleToDownload.insert(tag);
    // A placeholder with no bytes. It marks the tag as busy while the size is being determined,
    // which blocks a second request and keeps IsValid false.
    downloadTasks[tag] = std::make_shared<BundleDownload>();
    const auto onSize = [self = Handle(this), tag, onComplete = std::move(onComplete), startGame](std::optional<std::int64_t> size) {
        // The controller may have been destroyed before the answer arrives.
        if (!self) return;
        self->downloadTasks.erase(tag);
        if (!size) return LogWarning("[Bundles] unknown size of " + tag);  // still in bundleToDownload, so it is retried
        LogInfo("Mirel: Download size of " + tag + " is " + std::to_string(*size));
        if (*size > 0) return self->StartDownload(tag, onComplete, startGame);
        LogInfo("Mirel: No bundle found or bundle has been downloaded: " + tag);
        self->MarkPresent(tag, onComplete);
    };
    Assets().GetDownloadSize(tag, onSize);
}

void RemoteBundleController::StartDownload(const std::string& tag, std::function<void()> onComplete, bool startGame) {
    // The callback runs on a later frame, so its erase comes after the task is stored below. If it
    // ran at once, the finished task would stay in `downloadTasks` and IsValid would keep
    // returning false.
    const Task task = Assets().Download(tag, [self = Handle(this), tag, onComplete = std::move(onComplete)](bool succeeded) {
        if (!self) return;
        self->downloadTasks.erase(tag);
        Report(succeeded ? "complete" : "error", tag);
        // The tag stays in `bundleToDownload` for the next retry, but `onComplete` is dropped; the
        // retry passes none.
        if (!succeeded) return LogWarning("Error Download Bundle " + tag);
        LogInfo("Complete Download Bundle " + tag);
        MessageManager::SendMessage({QenMessageType::OnCompleteDownloadBundle, tag});
        self->MarkPresent(tag, onComplete);
    });
    Report("start", tag);
    downloadTasks[tag] = task;
    // Only downloads begun before the splash scene moves on count towards its progress bar.
    if (startGame && !isStartupDone) startGameDownloadTasks.push_back(task);
    LogInfo("Start Download Bundle " + tag);
}

// Reached after a successful download and also when the size turns out to be 0, so `onComplete`
// runs in both cases.
void RemoteBundleController::MarkPresent(const std::string& tag, const std::function<void()>& onComplete) {
    bundleToDownload.erase(tag);
    Preferences::SetInt("Bundle_" + tag, 1);
    if (onComplete) onComplete();
}

// Gives 0.25 for 5 of 20 MB. A finished download has left the map and gives 0 again, not 1.
float RemoteBundleController::GetProgress(std::string_view bundleName) const {
    const auto found = downloadTasks.find(bundleName);
    return found == downloadTasks.end() ? 0 : found->second->Part();
}

void RemoteBundleController::RestartApp() { Application::Restart(); }

// Not a pure query: the first success ends the start-up phase, which hides the bar and stops
// ShowProgress at its next step.
bool RemoteBundleController::IsValid() {
    if (!isInit || !downloadTasks.empty()) return false;
    isStartupDone = true;
    if (loadSlider) loadSlider->Object().SetActive(false);
    return true;
}

// Shows the download progress for at most ten seconds. Downloads that are not finished by then continue during play.
Routine RemoteBundleController::ShowProgress() {
    const std::string prefix = GameUtils::GetTranslateText("fetching_islands");
    // Ten seconds in steps of 0.25 make at most 40 updates.
    for (double left = secondsToStart; left > 0 && !isStartupDone; left -= secondsBetweenTexts) {
        ShowDownloaded(prefix);
        co_await RealSeconds(secondsBetweenTexts);
    }
    if (!isStartupDone) {
        bundleToDownloadCount = 0;
        // Empties the list that IsValid waits for. The downloads themselves go on, and their
        // callbacks can still erase a tag that is no longer there.
        downloadTasks.clear();
    }
    startGameDownloadTasks.clear();
}

// Shows no bar when there is nothing to download, and no text when the total is at most 1 MB.
void RemoteBundleController::ShowDownloaded(const std::string& prefix) {
    double total = 0, done = 0;
    for (const Task& task : startGameDownloadTasks)
        total += double(task->totalBytes) / megabyte, done += double(task->downloadedBytes) / megabyte;
    // Also prevents a division by zero below.
    if (total <= 0 || !loadSlider) return;
    // With 12.5 of 50 MB this is 0.25, shown as 25%.
    const double part = std::clamp(done / total, 0.0, 1.0);
    loadSlider->Object().SetActive(true);
    loadSlider->SetValue(float(part));
    downloadingText->Object().SetActive(total > 1);
    downloadingText->SetText(prefix + Format(": {0:00.00}MB/{1:00.00}MB ({2}%)",
                                             {std::to_string(done), std::to_string(total), std::to_string(int(part * 100))}));
}
