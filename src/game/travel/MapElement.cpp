/*
 * Switches one island between its locked and its open look. OnEnabled first goes by the player's
 * progress and then asks for the download size. If something is missing, Refresh locks an island
 * that the player has reached and starts the download. OnDownloaded sets isAssetDownloaded, which
 * ends the progress routine, and opens the element if the progress allows it. OnClickGo requires
 * that flag, but asks for the size once more before it travels.
 */
#include "game/travel/MapElement.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/MessageManager.h"
#include "game/save/GameUtils.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/bundles/RemoteBundleController.h"
#include "game/shell/popups/InternetWarningPopup.h"
#include "game/shell/scenes/SceneController.h"
#include "game/travel/MapUIPopup.h"
#include "game/travel/Travel.h"
#include "runtime/base/Http.h"

REGISTER(MapElement)

bool MapElement::IsMapUnlocked() const { return Travel::IsMapUnlocked(mapId); }

// Until it is known whether the island is on this device, it is shown as unlocked or locked by the player's progress only.
void MapElement::OnEnabled() {
    bgMap->SetSprite("Travel/island_" + std::to_string(mapId));
    nameText->SetKey("name_island_" + std::to_string(mapId));
    btnDownloadBundle->SetActive(false);
    sliderProgressDownload->Object().SetActive(false);
    if (IsMapUnlocked()) UnlockElement();
    else LockElement();
    CheckDownloaded([this](bool isDownloaded) {
        isAssetDownloaded = isDownloaded;
        // The answer comes later, when the element may already be inactive. Then only the flag is
        // stored, and the next OnEnabled checks again. If nothing is missing, the look set above
        // stays.
        if (!isDownloaded && IsActive()) Refresh();
    });
}

void MapElement::CheckDownloaded(std::function<void(bool)> then) {
    // Only a known size of 0 counts as downloaded. An empty optional is not equal to 0, so it
    // gives false too.
    const auto onSize = [then = std::move(then)](std::optional<std::int64_t> size) { then(size == 0); };
    Service<RemoteAssets>::Get().GetDownloadSize(Travel::BundleOf(mapId), IfAlive(this, onSize));
}

void MapElement::Refresh() {
    const bool isUnderWay = RemoteBundleController::Instance()->IsBundleDownloading(Travel::BundleOf(mapId));
    btnDownloadBundle->SetActive(*GameUtils::isTester && !isUnderWay);
    sliderProgressDownload->Object().SetActive(*GameUtils::isTester && isUnderWay);
    if (!IsMapUnlocked()) {
        // An island that the player has not reached starts no download here. It only joins one
        // that is already running, to show its progress, and keeps its locked look.
        if (isUnderWay) Download();
        return;
    }
    LockElement();
    // Set after LockElement, which hides the icon: the player can be on an island that still has
    // to be downloaded.
    hereIcon->SetActive(mapId == DataWrapperInfo::CurrentMap().id);
    Download();
}

void MapElement::UnlockElement() {
    lockIcon->SetActive(false);
    buttonGo->SetInteractable(true);
    desPanel->SetActive(false);
    hereIcon->SetActive(mapId == DataWrapperInfo::CurrentMap().id);
}

void MapElement::LockElement() {
    lockIcon->SetActive(true);
    buttonGo->SetInteractable(false);
    desPanel->SetActive(true);
    hereIcon->SetActive(false);
    Describe(*ConfigWrapperMap::GetMapDataById(mapId), *desText);
}

void MapElement::OnClickDownload() {
    if (!Http::IsReachable()) return InternetWarningPopup::Instance()->Show(InternetWarningPopup::WarningType::DownloadResource);
    btnDownloadBundle->SetActive(false);
    if (isAssetDownloaded || RemoteBundleController::Instance()->IsBundleDownloading(Travel::BundleOf(mapId))) return;
    sliderProgressDownload->Object().SetActive(*GameUtils::isTester);
    Download();
}

// Also listens to the message, because another download or a later retry may bring the island.
void MapElement::Download() {
    RemoteBundleController& bundles = *RemoteBundleController::Instance();
    const std::string tag = Travel::BundleOf(mapId);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteDownloadBundle, this);
    if (!bundles.IsBundleDownloading(tag)) bundles.DownloadBundle(tag, IfAlive(this, [this] { OnDownloaded(); }));
    bundles.DownloadAllBelowLevelBundles(tag);
    // Download can run again for the same element, for example after a Reopen. The earlier
    // progress routine is stopped, so that only one writes to the slider.
    StopAllRoutines();
    StartRoutine(ShowDownloadProgress());
}

void MapElement::HandleMessage(const Message& message) {
    if (message.Get<std::string>(0) == Travel::BundleOf(mapId)) OnDownloaded();
}

// Reached through the callback or the message. A second call would do no harm, as it sets the same
// values again. An island that the player has not reached stays locked, and only the flag changes.
void MapElement::OnDownloaded() {
    MessageManager::RemoveSubscriber(QenMessageType::OnCompleteDownloadBundle, this);
    isAssetDownloaded = true;
    if (IsMapUnlocked()) UnlockElement();
}

Routine MapElement::ShowDownloadProgress() {
    // Runs four times a second until isAssetDownloaded is set, so a failed download keeps its
    // slider and its reason on display.
    for (std::string_view shownKey; !isAssetDownloaded; co_await RealSeconds(0.25)) {
        sliderProgressDownload->SetValue(RemoteBundleController::Instance()->GetProgress(Travel::BundleOf(mapId)));
        const std::string_view why = DownloadStatusKey();
        // Writes the text only when the reason changes: std::exchange stores the new key and
        // returns the old one, which is empty at first. An island that is locked by progress keeps
        // the text from Describe.
        if (std::exchange(shownKey, why) != why && IsMapUnlocked()) desText->SetKey(std::string(why));
    }
    sliderProgressDownload->Object().SetActive(false);
    btnDownloadBundle->SetActive(false);
}

// The first reason that applies wins, so a missing network is named even while the bundle counts
// as downloading. The returned views point to literals, so ShowDownloadProgress can keep one
// between its passes.
std::string_view MapElement::DownloadStatusKey() const {
    if (!Http::IsReachable()) return "island_needs_network";
    const std::string bundle = Travel::BundleOf(mapId);
    if (RemoteBundleController::Instance()->IsBundleDownloading(bundle)) return "Downloading Resources";
    return Service<RemoteAssets>::Get().HasRoomFor(bundle) ? "island_fetch_failed" : "island_needs_room";
}

void MapElement::OnClickGo() {
    if (!isAssetDownloaded || !IsMapUnlocked() || !SceneController::Instance().CanLoadScene()) return;
    if (mapId == DataWrapperInfo::CurrentMap().id) return MapUIPopup::Instance()->OnClickClose();
    // A second tap returns here while the first check is still pending. The callback clears the
    // flag before it travels, so the player can try again if the island is not complete.
    if (std::exchange(isCheckingSwitchMap, true)) return;
    CheckDownloaded([this](bool isDownloaded) {
        isCheckingSwitchMap = false;
        if (isDownloaded) MapUIPopup::Instance()->GoToMap(mapId);
    });
}
