/*
 * LoadAds clears the slot of a type and requests a campaign, and TakeCampaign sends each creative
 * either straight to the store or through DownloadFile. An ad enters the store only once its file
 * is on disk, and the store is then saved as JSON for the next start. Files are written on a
 * worker, while the store is changed on the main thread.
 */
#include "game/ads/inhouse/AdInhouseModel.h"

#include "runtime/base/Files.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Worker.h"

namespace {
constexpr std::string_view keyData = "vyr_ads_inhouse";
constexpr std::size_t largestCreative = 32u << 20;
}

std::filesystem::path AdInhouseModel::AdsFolderPath() { return Files::DataFolder() / "adinhouse"; }

void AdInhouseModel::LoadData() {
    // A limit of 0 empties the folder, as no file count is below it.
    if (!Files::HasRoomForSaves(Files::DataFolder())) RemoveOldFiles(0);
    try {
        // Unreadable text throws before the assignment, so the store keeps its previous content.
        if (const std::string stored = Preferences::GetText(keyData); !stored.empty()) adsStore = FromJson<VyrAdsStore>(stored);
    } catch (const std::exception& error) {
        LogError(std::string("Error loading InHouse Ad data: ") + error.what());
    }
}

void AdInhouseModel::HandleConfigLoaded(const VyrAds::AdsConfig& config) {
    // Runs even if the first requests are switched off, and before them, so that it cannot delete
    // what they fetch.
    RemoveOldFiles(config.fileLimitCount);
    if (!config.enableFirstRequestAds) return;
    for (const VyrAdsType type : {VyrAdsType::Icon, VyrAdsType::AdFullPortrait, VyrAdsType::VideoAdPortrait})
        if (!GetAdsData(type)) LoadAds(type);
}

void AdInhouseModel::RemoveOldFiles(int limit) {
    std::error_code ignored;
    // With the error code, a missing folder gives an empty list instead of an exception. The list
    // is complete before anything is removed.
    const std::vector<std::filesystem::directory_entry> files(std::filesystem::directory_iterator(AdsFolderPath(), ignored), {});
    // All or nothing: with a limit of 20, 19 files stay, but 20 are all removed.
    if (std::ssize(files) < limit) return;
    for (const auto& file : files) std::filesystem::remove(file, ignored);
}

void AdInhouseModel::LoadAds(VyrAdsType type) {
    adsStore.ResetAds(type);
    VyrAds::LoadAds(type, [self = Handle(this)](const std::optional<Campaign>& campaign) {
        if (self && campaign) self->TakeCampaign(*campaign);
    });
}

void AdInhouseModel::TakeCampaign(const Campaign& campaign) {
    std::error_code ignored;
    for (const AdsItem& item : campaign.ads) {
        // The name becomes part of a path, so it is checked before the disk is touched. A refused
        // creative does not stop the others.
        if (!item.HasPlainName() || !Http::IsAllowed(item.url)) LogWarning("[AdInhouse] refused a creative with an unsafe name or address");
        else if (std::filesystem::exists(AdsFolderPath() / item.name, ignored)) UpdateAdsData(campaign, item);
        else DownloadFile(campaign, item);
    }
}

void AdInhouseModel::DownloadFile(const Campaign& campaign, const AdsItem& item) {
    // Holds copies, because the references end long before the download does, and does nothing if
    // the model is gone by then.
    const auto store = IfAlive(this, [this, campaign, item] { UpdateAdsData(campaign, item); });
    Http::Send({.url = item.url, .timeoutSeconds = 60, .sizeLimit = largestCreative}, [store, name = item.name](const HttpAnswer& answer) {
        if (!answer.IsSuccess()) return LogError("[AdInhouse] " + (answer.status ? "HTTP " + std::to_string(answer.status) : answer.error));
        // The worker gets everything it needs by value and never touches the model. The store is
        // updated only if the file was written.
        Worker::Do([store, post = MainThread::Poster(), file = AdsFolderPath() / name, bytes = answer.body] {
            try {
                if (Files::WriteIfSpaceIsLeft(file, bytes)) post(store);
            } catch (const std::exception&) {
                // If the disk is full, there is no in-house ad, and the mediation is used.
            }
        });
    });
}

void AdInhouseModel::UpdateAdsData(const Campaign& campaign, const AdsItem& item) {
    adsStore.UpdateAdsData(campaign, item, AdsFolderPath());
    Preferences::SetText(keyData, ToJson(adsStore));
    Preferences::Save();
}
