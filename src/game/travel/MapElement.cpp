#include "game/travel/MapElement.h"

#include "game/catalog/island/ConfigWrapperMap.h"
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

// Until it is known whether its pictures are here, it looks as the story has it.
void MapElement::OnEnabled() {
    bgMap->SetSprite("Travel/island_" + std::to_string(mapId));
    nameText->SetKey("name_island_" + std::to_string(mapId));
    btnDownloadBundle->SetActive(false);
    sliderProgressDownload->Object().SetActive(false);
    if (IsMapUnlocked()) UnlockElement();
    else LockElement();
    AskWhetherDownloaded([this](bool isHere) {
        isAssetDownloaded = isHere;
        if (!isHere && IsActive()) Refresh();
    });
}

void MapElement::AskWhetherDownloaded(std::function<void(bool)> then) {
    const auto hear = [self = Handle(this), then = std::move(then)](std::optional<std::int64_t> size) {
        if (self) then(size == 0);
    };
    Provided<RemoteAssets>::Get().GetDownloadSize(Travel::BundleOf(mapId), hear);
}

void MapElement::Refresh() {
    const bool isUnderWay = RemoteBundleController::Instance()->IsBundleDownloading(Travel::BundleOf(mapId));
    btnDownloadBundle->SetActive(*GameUtils::isTester && !isUnderWay);
    sliderProgressDownload->Object().SetActive(*GameUtils::isTester && isUnderWay);
    if (!IsMapUnlocked()) return;
    LockElement();
    hereIcon->SetActive(mapId == DataWrapperInfo::CurrentMap().id);
    desText->SetKey(Http::IsReachable() ? "Downloading Resources" : "island_needs_network");
    Download();
}

void MapElement::UnlockElement() {
    lockIcon->SetActive(false);
    bgMap->SetGrey(false);
    buttonGo->SetInteractable(true);
    desPanel->SetActive(false);
    hereIcon->SetActive(mapId == DataWrapperInfo::CurrentMap().id);
}

void MapElement::LockElement() {
    lockIcon->SetActive(true);
    bgMap->SetGrey(true);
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

void MapElement::Download() {
    RemoteBundleController::Instance()->DownloadBundle(Travel::BundleOf(mapId), [self = Handle(this)] {
        if (!self) return;
        self->isAssetDownloaded = true;
        if (self->IsMapUnlocked()) self->UnlockElement();
    });
    RemoteBundleController::Instance()->DownloadAllBelowLevelBundles(Travel::BundleOf(mapId));
    StopAllRoutines();
    StartRoutine(ShowDownloadProgress());
}

Routine MapElement::ShowDownloadProgress() {
    for (; !isAssetDownloaded; co_await NextFrame())
        sliderProgressDownload->SetValue(RemoteBundleController::Instance()->GetProgress(Travel::BundleOf(mapId)));
    sliderProgressDownload->Object().SetActive(false);
    btnDownloadBundle->SetActive(false);
}

void MapElement::OnClickGo() {
    if (!isAssetDownloaded || !IsMapUnlocked() || !SceneController::Instance().CanLoadScene()) return;
    if (mapId == DataWrapperInfo::CurrentMap().id) return MapUIPopup::Instance()->OnClickClose();
    if (std::exchange(isCheckingSwitchMap, true)) return;
    AskWhetherDownloaded([this](bool isHere) {
        isCheckingSwitchMap = false;
        if (isHere) MapUIPopup::Instance()->GoToMap(mapId);
    });
}
